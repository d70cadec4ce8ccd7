#include "services/crashes/BaseCrashProvider.h"

#include "base/files/WholeFile.h"
#include "base/text/Split.h"
#include "services/crashes/CrashInfoJsonParser.h"

void BaseCrashProvider::Setup()
{
    _recordsFile = FolderName / FileName();
    _pendingFile = _recordsFile.string() + PendingSuffix;
    _tempFile = _pendingFile.string() + TempSuffix;
}

void BaseCrashProvider::ReadInfoFile()
{
    _rawError.clear();
    _records.clear();
    if (_recordsFile.empty())
        return;
    try
    {
        RecoverInterruptedWrite();
        std::vector<std::string> lines = ReadLines(_pendingFile);
        for (std::string& line : ReadLines(_recordsFile))
            lines.push_back(std::move(line));
        if (lines.empty())
            return;
        const std::vector<std::string> kept =
            PendingCrashRecords::Advance(lines, PendingCrashRecords::MaxDeliveryAttempts, [](auto&, auto&) {});
        WritePending(kept);
        DeleteIfExists(_recordsFile);
        _rawError = Join(kept, "\n");
        _records = CrashInfoJsonParser::ParseAll(_rawError);
    }
    catch (const std::exception&)
    {
        // What is still on the disk is tried again at the next start.
    }
}

void BaseCrashProvider::Clear()
{
    _records.clear();
    _rawError.clear();
    DeleteIfExists(_pendingFile);
    DeleteIfExists(_tempFile);
}

void BaseCrashProvider::WritePending(const std::vector<std::string>& lines) const
{
    if (lines.empty())
        return DeleteIfExists(_pendingFile);
    WriteWholeFile(_tempFile, Join(lines, "\n") + "\n");
    std::filesystem::rename(_tempFile, _pendingFile);
}

void BaseCrashProvider::RecoverInterruptedWrite() const
{
    if (std::filesystem::exists(_pendingFile))
        DeleteIfExists(_tempFile);
    else if (std::filesystem::exists(_tempFile))
        std::filesystem::rename(_tempFile, _pendingFile);
}

std::vector<std::string> BaseCrashProvider::ReadLines(const std::filesystem::path& path)
{
    if (!std::filesystem::exists(path))
        return {};
    return CrashInfoJsonParser::SplitLines(ReadWholeFile(path).value());
}

void BaseCrashProvider::DeleteIfExists(const std::filesystem::path& path)
{
    if (!path.empty())
        std::filesystem::remove(path);
}
