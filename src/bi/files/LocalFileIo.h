#pragma once

#include "base/objects/Object.h"
#include "bi/files/StorageDiagnostics.h"

#include <filesystem>
#include <functional>
#include <optional>
#include <vector>

class FrameQueues;

namespace Bi
{
class ITimeProvider;

using Path = std::filesystem::path;

struct FileRecord
{
    Path FullPath;
    int64_t Length = 0;
};

// Everything that the library does with files. A "Try" never throws: it answers whether it worked and reports its
// failure once. Nothing waits for the disk, because this runs on the main thread for every word.
class LocalFileIo : public Object
{
public:
    static constexpr int RetryCount = 2;

    LocalFileIo(ITimeProvider& time, FrameQueues* queues) : _time(time), _queues(queues) {}

    static bool FileExists(const Path& filePath);
    static bool DirectoryExists(const Path& directory);
    static std::optional<int64_t> TryGetFileLength(const Path& filePath);

    bool TryEnsureDirectory(const Path& directory, IInternalLogger& logger);
    bool TryEnsureFile(const Path& filePath, IInternalLogger& logger);
    // A missing file is no failure.
    bool TryDeleteFile(const Path& filePath, IInternalLogger& logger);
    bool TryCopyFile(const Path& sourcePath, const Path& destinationPath, IInternalLogger& logger, bool overwrite);
    // The destination becomes the backup, the source the destination. At no moment is the destination missing.
    bool TryReplaceFile(
        const Path& sourcePath, const Path& destinationPath, const Path& backupPath, IInternalLogger& logger);
    bool TryAppendLine(const Path& filePath, const std::string& line, IInternalLogger& logger);
    bool TryAppendLines(const Path& filePath, const std::vector<std::string>& lines, IInternalLogger& logger);
    bool TryWriteAllText(const Path& filePath, std::string_view text, IInternalLogger& logger);
    // Without a byte-order mark. A missing file is not reported.
    std::optional<std::string> TryReadAllText(const Path& filePath, IInternalLogger& logger);
    // The folder's own files. A missing folder is not reported.
    std::optional<std::vector<FileRecord>> TryGetFiles(const Path& directory, IInternalLogger& logger);
    bool TryRun(const std::function<void()>& operation, const std::string& key, IInternalLogger& logger);

    // Throws when the file is missing or cannot be read.
    std::string ReadAllText(const Path& filePath);

    StorageDiagnostics& Diagnostics() { return _diagnostics; }
    // For those who wait for the disk to come back.
    const ITimeProvider& Time() const { return _time; }

    // Asked before each step ("mkdir", "create", "delete", "copy", "backup", "replace", "append", "write", "read",
    // "list"). A test that answers false lets the step fail; one that does so for ever after has ended the process.
    std::function<bool(std::string_view step, const Path& path)> StepGate;

private:
    void Remove(const Path& filePath);
    void Begin(std::string_view step, const Path& path) const;
    bool TryStep(std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work);
    bool TryTwice(std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work);

    ITimeProvider& _time;
    FrameQueues* _queues;
    StorageDiagnostics _diagnostics;
};
}
