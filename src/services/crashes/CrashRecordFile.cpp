#include "services/crashes/CrashRecordFile.h"

#include "services/crashes/CrashReadResult.h"

#include <fstream>

Json NewCrashRecord(const char* type, const char* source, const std::string& message, int64_t date)
{
    Json record = Json::Object();
    record.Set(CrashDataValues::Type, type);
    record.Set(CrashDataValues::Source, source);
    record.Set(CrashDataValues::Message, message);
    record.Set(CrashDataValues::Date, date);
    return record;
}

void AppendCrashRecord(const std::filesystem::path& file, const Json& record)
{
    std::ofstream(file, std::ios::app) << record.Write() + "\n";
}
