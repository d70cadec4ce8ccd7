#pragma once

#include "base/dates/DateTime.h"

#include <array>
#include <map>
#include <mutex>
#include <string>

namespace Cloud
{
// What an address may only have so much of in a minute or a day.
enum class Allowance
{
    // With new connections.
    Requests,
    SignIns,
    // Sent, unpacked and answered.
    Bytes,
    // Of documents that others hear whole. It counts as much for each of them, and soon they could no longer save.
    SharedBytes,
    // What the database has worked for it: small requests can ask for much.
    WorkTicks,
    Reports,
    // New ones push out the oldest.
    ReportBytes,
    // Users and documents.
    Creations,
};

// What each address has asked for lately, counted in memory. Whoever reaches the port may play, but nobody may take the
// server for himself or guess another's pass phrase. The empty address, which is this machine, has no limits but that
// of wrong guesses.
class AddressLimits
{
public:
    // Answers whether the address was still allowed so much.
    bool Take(const std::string& address, Allowance what, size_t amount, DateTime now);
    // Refuses the request in its place.
    void Demand(const std::string& address, Allowance what, size_t amount, DateTime now);
    bool IsAnyLeft(const std::string& address, Allowance what, DateTime now);

    // Refuses every try in the minute after five wrong ones in a row. The owner of the name, elsewhere, feels nothing.
    void CheckGuesses(const std::string& address, const std::string& name, DateTime now);
    void CountGuess(const std::string& address, const std::string& name, bool isRight, DateTime now);

    void ForgetOld(DateTime now);

private:
    struct Count
    {
        DateTime Start;
        size_t Value = 0;
    };
    struct Guesses
    {
        int Wrong = 0;
        DateTime Last;
    };

    // Begins anew when its time is over.
    size_t& Taken(const std::string& address, Allowance what, DateTime now);

    std::mutex _mutex;
    std::map<std::string, std::array<Count, size_t(Allowance::Creations) + 1>> _counts;
    std::map<std::pair<std::string, std::string>, Guesses> _guesses;
};
}
