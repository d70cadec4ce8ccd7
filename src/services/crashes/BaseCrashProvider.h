#pragma once

#include "services/crashes/CrashReadResult.h"

#include <filesystem>

// Provides the records of one kind of problem in earlier runs, such as crashes or hangs.
class ICrashProvider
{
public:
    virtual ~ICrashProvider() = default;

    virtual void Setup() = 0;
    virtual bool Has() const = 0;
    virtual CrashReadResult GetLast() const = 0;
    virtual std::vector<CrashReadResult> GetAll() const = 0;
    // The lines of the records that are offered at this start.
    virtual std::string RawError() const = 0;
    // Call this when the records have been delivered.
    virtual void Clear() = 0;
};

// Moves what a handler has written into a file of pending records, where they wait until they are delivered.
class BaseCrashProvider : public ICrashProvider
{
public:
    static constexpr const char* PendingSuffix = ".pending";
    static constexpr const char* TempSuffix = ".tmp";

    explicit BaseCrashProvider(std::filesystem::path folder) : FolderName(std::move(folder)) {}

    std::filesystem::path FolderName;
    virtual std::string FileName() const = 0;

    void Setup() override;
    bool Has() const override { return !_records.empty(); }
    CrashReadResult GetLast() const override { return Has() ? _records.back() : CrashReadResult::Empty(); }
    std::vector<CrashReadResult> GetAll() const override { return _records; }
    std::string RawError() const override { return _rawError; }
    void Clear() override;

protected:
    // Called once per start. Errors with the files are ignored.
    void ReadInfoFile();

private:
    void WritePending(const std::vector<std::string>& lines) const;
    void RecoverInterruptedWrite() const;
    static std::vector<std::string> ReadLines(const std::filesystem::path& path);
    static void DeleteIfExists(const std::filesystem::path& path);

    std::filesystem::path _recordsFile;
    std::filesystem::path _pendingFile;
    std::filesystem::path _tempFile;
    std::vector<CrashReadResult> _records;
    std::string _rawError;
};

// For systems on which nothing is recorded.
class IosCrashHandlerPlug : public ICrashProvider
{
public:
    void Setup() override {}
    bool Has() const override { return false; }
    CrashReadResult GetLast() const override { return CrashReadResult::Empty(); }
    std::vector<CrashReadResult> GetAll() const override { return {}; }
    std::string RawError() const override { return ""; }
    void Clear() override {}
};
