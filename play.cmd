@echo off
rem Builds what is missing or older than its sources, then starts the game with all arguments, for instance --data DIR
setlocal
pushd "%~dp0"
dotnet run --project tools\ContentBuilder -c Release
if errorlevel 1 exit /b 1
dotnet publish src\App -c Release --use-current-runtime --no-self-contained -p:PublishReadyToRun=true -o artifacts\game -v quiet --nologo
if errorlevel 1 exit /b 1
popd
start "" "%~dp0artifacts\game\Halvorine.exe" %*
