#include "bi/files/LocalFileIo.h"

#include "base/files/WholeFile.h"
#include "engine/frame/FrameQueues.h"

#include <cerrno>
#include <cstdio>
#include <memory>

namespace Bi
{
namespace
{
namespace fs = std::filesystem;

using OpenFile = std::unique_ptr<FILE, int (*)(FILE*)>;

[[noreturn]] void ThrowFileError(const std::string& what, const Path& path, int error)
{
    throw fs::filesystem_error(what, path, std::error_code(error, std::generic_category()));
}

OpenFile Open(const Path& path, const char* mode)
{
    OpenFile file(std::fopen(path.c_str(), mode), &std::fclose);
    if (!file)
        ThrowFileError("can not open", path, errno);
    return file;
}

void WriteAndClose(OpenFile file, std::string_view text, const Path& path)
{
    if (std::fwrite(text.data(), 1, text.size(), file.get()) != text.size() || std::fclose(file.release()) != 0)
        ThrowFileError("can not write", path, errno);
}

// Whether a file ends in the middle of a line, which would spoil the next one.
bool EndsInsideLine(FILE* file)
{
    const bool isInside = std::fseek(file, -1, SEEK_END) == 0 && std::fgetc(file) != '\n';
    std::fseek(file, 0, SEEK_END);
    return isInside;
}
}

bool LocalFileIo::FileExists(const Path& filePath)
{
    std::error_code error;
    return fs::is_regular_file(filePath, error);
}

bool LocalFileIo::DirectoryExists(const Path& directory)
{
    std::error_code error;
    return fs::is_directory(directory, error);
}

std::optional<int64_t> LocalFileIo::TryGetFileLength(const Path& filePath)
{
    std::error_code error;
    const auto length = fs::file_size(filePath, error);
    return error ? std::nullopt : std::optional(int64_t(length));
}

bool LocalFileIo::TryEnsureDirectory(const Path& directory, IInternalLogger& logger)
{
    return TryTwice("mkdir", directory, logger, [&] { fs::create_directories(directory); });
}

bool LocalFileIo::TryEnsureFile(const Path& filePath, IInternalLogger& logger)
{
    // Without a folder, the file would be created wherever the game was started from.
    if (!filePath.empty() && !filePath.has_parent_path())
    {
        _diagnostics.ReportOnce(
            "create:" + filePath.string(), logger, "can not create file '" + filePath.string() + "'");
        return false;
    }
    return TryTwice(
        "create", filePath, logger,
        [&]
        {
            if (FileExists(filePath))
                return;
            fs::create_directories(filePath.parent_path());
            Open(filePath, "ab");
        });
}

bool LocalFileIo::TryDeleteFile(const Path& filePath, IInternalLogger& logger)
{
    return TryStep("delete", filePath, logger, [&] { Remove(filePath); });
}

bool LocalFileIo::TryCopyFile(
    const Path& sourcePath, const Path& destinationPath, IInternalLogger& logger, bool overwrite)
{
    const auto options = overwrite ? fs::copy_options::overwrite_existing : fs::copy_options::none;
    return TryEnsureDirectory(destinationPath.parent_path(), logger) &&
           TryStep("copy", sourcePath, logger, [&] { fs::copy_file(sourcePath, destinationPath, options); });
}

bool LocalFileIo::TryReplaceFile(
    const Path& sourcePath, const Path& destinationPath, const Path& backupPath, IInternalLogger& logger)
{
    const auto keepBackup = [&]
    {
        Remove(backupPath);
        std::error_code hasNoLinks;
        fs::create_hard_link(destinationPath, backupPath, hasNoLinks);
        if (hasNoLinks)
            fs::copy_file(destinationPath, backupPath);
    };
    return TryEnsureDirectory(backupPath.parent_path(), logger) &&
           TryStep("backup", destinationPath, logger, keepBackup) &&
           TryStep("replace", destinationPath, logger, [&] { fs::rename(sourcePath, destinationPath); });
}

bool LocalFileIo::TryAppendLine(const Path& filePath, const std::string& line, IInternalLogger& logger)
{
    return TryAppendLines(filePath, {line}, logger);
}

bool LocalFileIo::TryAppendLines(const Path& filePath, const std::vector<std::string>& lines, IInternalLogger& logger)
{
    return TryStep(
        "append", filePath, logger,
        [&]
        {
            OpenFile file = Open(filePath, "a+b");
            std::string text = EndsInsideLine(file.get()) ? "\n" : "";
            for (const std::string& line : lines)
                text.append(line).push_back('\n');
            WriteAndClose(std::move(file), text, filePath);
        });
}

bool LocalFileIo::TryWriteAllText(const Path& filePath, std::string_view text, IInternalLogger& logger)
{
    return TryEnsureDirectory(filePath.parent_path(), logger) &&
           TryStep("write", filePath, logger, [&] { WriteAndClose(Open(filePath, "wb"), text, filePath); });
}

std::string LocalFileIo::ReadAllText(const Path& filePath)
{
    CheckStepGate("read", filePath);
    std::optional<std::string> text = ReadWholeFile(filePath);
    if (!text)
        ThrowFileError("can not read", filePath, FileExists(filePath) ? EIO : ENOENT);
    constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";
    if (text->starts_with(byteOrderMark))
        text->erase(0, byteOrderMark.size());
    return std::move(*text);
}

std::optional<std::string> LocalFileIo::TryReadAllText(const Path& filePath, IInternalLogger& logger)
{
    std::optional<std::string> text;
    if (FileExists(filePath))
        TryRun([&] { text = ReadAllText(filePath); }, "read:" + filePath.string(), logger);
    return text;
}

std::optional<std::vector<FileRecord>> LocalFileIo::TryGetFiles(const Path& directory, IInternalLogger& logger)
{
    std::vector<FileRecord> files;
    const auto list = [&]
    {
        for (const fs::directory_entry& entry : fs::directory_iterator(directory))
            if (const auto length = TryGetFileLength(entry.path()))
                files.push_back({entry.path(), *length});
    };
    if (!DirectoryExists(directory) || !TryStep("list", directory, logger, list))
        return std::nullopt;
    return files;
}

bool LocalFileIo::TryRun(const std::function<void()>& operation, const std::string& key, IInternalLogger& logger)
{
    if (!operation)
        return false;
    try
    {
        operation();
        return true;
    }
    catch (...)
    {
        _diagnostics.ReportOnce(key, logger, std::current_exception());
        return false;
    }
}

// Freeing the space of a deleted file can take many milliseconds. It happens when the last handle is closed, so a
// worker thread closes that.
void LocalFileIo::Remove(const Path& filePath)
{
    const bool hasWorkers = _queues && _queues->GetWorkers().HasThreads();
    FILE* handle = hasWorkers && FileExists(filePath) ? std::fopen(filePath.c_str(), "rb") : nullptr;
    std::shared_ptr<FILE> last = OpenFile(handle, &std::fclose);
    fs::remove(filePath);
    if (last)
        _queues->GetWorkers().Run([last = std::move(last)] {});
}

void LocalFileIo::CheckStepGate(std::string_view step, const Path& path) const
{
    if (StepGate && !StepGate(step, path))
        ThrowFileError("can not " + std::string(step), path, EIO);
}

bool LocalFileIo::TryStep(
    std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work)
{
    const auto run = [&]
    {
        CheckStepGate(step, path);
        work();
    };
    return !path.empty() && TryRun(run, std::string(step) + ":" + path.string(), logger);
}

bool LocalFileIo::TryTwice(
    std::string_view step, const Path& path, IInternalLogger& logger, const std::function<void()>& work)
{
    for (int attempt = 1; attempt < RetryCount && !path.empty(); ++attempt)
    {
        try
        {
            CheckStepGate(step, path);
            work();
            return true;
        }
        catch (const std::exception&)
        {
            // Only the last attempt is reported.
        }
    }
    return TryStep(step, path, logger, work);
}
}
