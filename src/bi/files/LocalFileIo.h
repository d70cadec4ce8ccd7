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

// All file access of the library. Functions with "Try" never throw: they return whether they succeeded, and log each
// kind of failure once. There are no pauses and no forced writes, because this runs on the main thread for every word.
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
    // The destination becomes the backup, and the source becomes the destination, which exists at every moment.
    bool TryReplaceFile(
        const Path& sourcePath, const Path& destinationPath, const Path& backupPath, IInternalLogger& logger);
    bool TryAppendLine(const Path& filePath, const std::string& line, IInternalLogger& logger);
    bool TryAppendLines(const Path& filePath, const std::vector<std::string>& lines, IInternalLogger& logger);
    bool TryWriteAllText(const Path& filePath, std::string_view text, IInternalLogger& logger);
    // Returns the text without a byte-order mark. A missing file is not logged as a failure.
    std::optional<std::string> TryReadAllText(const Path& filePath, IInternalLogger& logger);
    // Returns the files directly in this folder. A missing folder is not logged as a failure.
    std::optional<std::vector<FileRecord>> TryGetFiles(const Path& directory, IInternalLogger& logger);
    bool TryRun(const std::function<void()>& operation, const std::string& key, IInternalLogger& logger);

    // Throws when the file is missing or cannot be read.
    std::string ReadAllText(const Path& filePath);

    StorageDiagnostics& Diagnostics() { return _diagnostics; }
    // For callers that try the disk again after some time.
    const ITimeProvider& Time() const { return _time; }

    // For tests: called before each step ("mkdir", "create", "delete", "copy", "backup", "replace", "append", "write",
    // "read", "list"). False makes the step fail. Returning false from then on simulates the end of the process.
    std::function<bool(std::string_view step, const Path& path)> StepGate;

private:
    void Remove(const Path& filePath);
    void CheckStepGate(std::string_view step, const Path& path) const;
    bool TryStep(std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work);
    bool TryTwice(std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work);

    ITimeProvider& _time;
    FrameQueues* _queues;
    StorageDiagnostics _diagnostics;
};
}
