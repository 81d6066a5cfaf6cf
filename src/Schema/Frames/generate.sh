#!/usr/bin/env bash
# Writes the C# classes of the .fbs files anew; needs flatc (Debian: flatbuffers-compiler).
set -eu
cd "$(dirname "$0")"
rm -rf Generated && mkdir Generated
flatc --no-warnings --csharp --gen-mutable -o Generated ./*.fbs
# The runtime package has another namespace and version constant than the compiler expects.
find Generated -name '*.cs' -exec sed -i \
  -e 's/using global::FlatBuffers;/using global::Google.FlatBuffers;/' \
  -e '/ValidateVersion/d' {} +
