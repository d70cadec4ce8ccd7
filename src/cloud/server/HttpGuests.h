#pragma once

#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

// Who is connected, by address. Whatever somebody sends, he keeps only his own thread busy and takes only his share of
// the memory.
class HttpGuests
{
public:
    explicit HttpGuests(size_t threadsCount) : _connections(threadsCount) {}

    // The thread for one more connection: all of an address share one, and whoever comes gets the emptiest. Nothing for
    // one too many.
    std::optional<size_t> Admit(const std::string& caller);
    void Leave(const std::string& caller);

    // A request or its answer holds so many bytes from now on. Answers whether that is allowed beside the others of its
    // caller.
    bool Hold(const std::string& caller, size_t bytesBefore, size_t bytes);

private:
    struct Guest
    {
        size_t Thread;
        int Connections = 0;
    };

    std::mutex _mutex;
    std::map<std::string, Guest> _guests;
    // Of each thread. The library counts them later, when a thousand may have come to the same one.
    std::vector<int> _connections;
    std::map<std::string, size_t> _heldBytes;
};
