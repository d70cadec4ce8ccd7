#pragma once

#include "bi/IInternalLogger.h"

#include <map>

namespace Bi
{
// Logs each kind of failure once a run, so that a dead disk does not flood the log with every event.
class StorageDiagnostics
{
public:
    // True the first time.
    bool ReportOnce(const std::string& key, IInternalLogger& logger, const std::exception_ptr& exception);
    void ReportOnce(const std::string& key, IInternalLogger& logger, const std::string& message);

    // How many repeats were swallowed.
    int GetSuppressedCount(const std::string& key) const;
    void Reset() { _suppressedByKey.clear(); }

private:
    bool IsFirst(const std::string& key);

    std::map<std::string, int> _suppressedByKey;
};
}
