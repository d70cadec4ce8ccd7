#pragma once

#include "services/ads/MediationRecords.h"

#include <functional>

// Notices a load failure that only repeats the last one of its ad unit.
class LoadFailedDeduplicator
{
public:
    static constexpr int64_t DefaultWindowMs = 1000;

    LoadFailedDeduplicator(int64_t windowMs, std::function<int64_t()> nowMs);

    // A detected repeat resets the comparison: of three equal failures in a row, only the second is a duplicate.
    bool IsDuplicate(const std::string& adUnitId, const MediationError* error);
    void Reset(const std::string& adUnitId) { _lastFailures.erase(adUnitId); }

private:
    struct Entry
    {
        std::string Fingerprint;
        int64_t TimeMs = 0;
    };

    int64_t _windowMs;
    std::function<int64_t()> _nowMs;
    std::map<std::string, Entry> _lastFailures;
};
