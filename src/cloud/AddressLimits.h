#pragma once

#include "base/dates/DateTime.h"

#include <array>
#include <map>
#include <mutex>
#include <string>

namespace Cloud
{
// What is limited for each address, per minute or per day.
enum class Allowance
{
    // Includes new connections.
    Requests,
    SignIns,
    // Received, unpacked and sent.
    Bytes,
    // Written to documents that others listen to. Each listener receives them whole, which uses up their own allowance.
    SharedBytes,
    // Time that the database has worked for the address, since even small requests can cause much work.
    WorkTicks,
    Reports,
    // Limited because new reports push out the oldest ones.
    ReportBytes,
    // New users and documents.
    Creations,
};

// Counts in memory what each address has used lately, so that nobody can overload the server or guess pass phrases. An
// empty address means this machine, to which only the limit for wrong guesses applies.
class AddressLimits
{
public:
    // Every address may use this many times as much as usual, but gets no more wrong guesses.
    explicit AddressLimits(int times = 1) : _times(size_t(times)) {}

    // Counts the amount, and returns whether the address is still within its limit.
    bool Take(const std::string& address, Allowance what, size_t amount, DateTime now);
    // Like Take, but refuses the request when the address is over its limit.
    void TakeOrRefuse(const std::string& address, Allowance what, size_t amount, DateTime now);
    bool IsAnyLeft(const std::string& address, Allowance what, DateTime now);

    // Refuses the address's guesses at this name for a minute after five wrong ones in a row. The owner of the name can
    // still sign in from elsewhere.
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

    // What was used in the current minute or day; starts over at zero when that has ended.
    size_t& Taken(const std::string& address, Allowance what, DateTime now);

    const size_t _times;
    std::mutex _mutex;
    std::map<std::string, std::array<Count, size_t(Allowance::Creations) + 1>> _counts;
    std::map<std::pair<std::string, std::string>, Guesses> _guesses;
};
}
