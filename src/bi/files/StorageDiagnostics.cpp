#include "bi/files/StorageDiagnostics.h"

namespace Bi
{
bool StorageDiagnostics::ReportOnce(
    const std::string& key, IInternalLogger& logger, const std::exception_ptr& exception)
{
    if (!IsFirst(key))
        return false;
    if (exception)
        logger.LogException(exception);
    return true;
}

void StorageDiagnostics::ReportOnce(const std::string& key, IInternalLogger& logger, const std::string& message)
{
    if (IsFirst(key))
        logger.Log(LogTag::System, message);
}

int StorageDiagnostics::GetSuppressedCount(const std::string& key) const
{
    const auto found = _suppressedByKey.find(key);
    return found == _suppressedByKey.end() ? 0 : found->second;
}

bool StorageDiagnostics::IsFirst(const std::string& key)
{
    const auto [entry, isNew] = _suppressedByKey.try_emplace(key, 0);
    if (!isNew)
        ++entry->second;
    return isNew;
}
}
