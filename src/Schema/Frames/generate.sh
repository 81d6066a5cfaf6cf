#!/usr/bin/env bash
# Writes the C# classes of the .fbs files anew; needs flatc (Debian: flatbuffers-compiler).
set -eu
cd "$(dirname "$0")"
rm -rf Generated && mkdir Generated
flatc --no-warnings --csharp --gen-mutable -o Generated ./*.fbs
# The runtime package has another namespace and version constant than the compiler expects,
# and lacks spans over vectors: TableSpans adds them.
find Generated -name '*.cs' -exec sed -i \
  -e 's/using global::FlatBuffers;/using global::Google.FlatBuffers;/' \
  -e '/ValidateVersion/d' \
  -e '/^#if ENABLE_SPAN_T/d' \
  -e '/^#else/,/^#endif/d' {} +
