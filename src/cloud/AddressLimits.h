#pragma once

#include "base/dates/DateTime.h"

#include <map>
#include <mutex>
#include <string>

namespace Cloud
{
// What each address has asked for lately, counted in memory. Whoever reaches the port may play, but nobody may take the
// server for himself or guess another's pass phrase.
class AddressLimits
{
public:
    // Counts as a request.
    bool MayConnect(const std::string& address, DateTime now);
    // Refuses a request that is one too many.
    void CountRequest(const std::string& address, bool isForAccount, size_t bytes, DateTime now);
    void CountBytes(const std::string& address, size_t bytes, DateTime now);
    // Everybody who plays in the same team or room hears of it. It would count as much for each of them, and soon he
    // could no longer save.
    void CountSharedWrite(const std::string& address, size_t bytes, DateTime now);
    // Refuses those that are too many.
    void CountReports(const std::string& address, size_t count, size_t bytes, DateTime now);
    // What the database has worked for it: small requests can ask for much.
    void CountWork(const std::string& address, DateTime start, DateTime now);
    // Refuses what has waited while the work before it was too much.
    void CheckWork(const std::string& address, DateTime now);

    bool MayCreate(const std::string& address, DateTime now);
    void CountCreations(const std::string& address, size_t count, DateTime now);

    // Refuses every try in the minute after five wrong ones in a row. The owner of the name, elsewhere, feels nothing.
    void CheckGuesses(const std::string& address, const std::string& name, DateTime now);
    void CountGuess(const std::string& address, const std::string& name, bool isRight, DateTime now);

    void ForgetOld(DateTime now);

private:
    // Begins anew when its time is over.
    struct Count
    {
        TimeSpan Length;
        DateTime Start;
        size_t Value = 0;

        size_t& At(DateTime now);
    };
    struct Counts
    {
        Count Requests{TimeSpan::FromMinutes(1)};
        Count Accounts{TimeSpan::FromMinutes(1)};
        Count SharedBytes{TimeSpan::FromMinutes(1)};
        Count Bytes{TimeSpan::FromMinutes(1)};
        Count Reports{TimeSpan::FromMinutes(1)};
        Count ReportBytes{TimeSpan::FromDays(1)};
        Count WorkTicks{TimeSpan::FromMinutes(1)};
        Count Creations{TimeSpan::FromDays(1)};
    };
    struct Guesses
    {
        int Wrong = 0;
        DateTime Last;
    };

    std::mutex _mutex;
    std::map<std::string, Counts> _counts;
    std::map<std::pair<std::string, std::string>, Guesses> _guesses;
};
}
