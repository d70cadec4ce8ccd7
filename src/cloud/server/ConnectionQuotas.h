#pragma once

#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

// Counts the connections and the memory of each address, so that none of them keeps more than one thread busy or takes
// more than its share of the memory.
class ConnectionQuotas
{
public:
    // Every address may have this many times as much as usual.
    ConnectionQuotas(size_t threadsCount, size_t times) : _times(times), _connections(threadsCount) {}

    // The thread for a new connection: all those of one address share a thread, and a new address gets the one with the
    // fewest. Nothing when the address has too many connections.
    std::optional<size_t> Admit(const std::string& address);
    void Release(const std::string& address);

    // Changes how many bytes a request or its answer holds. Returns false when its address holds too many in total.
    bool UpdateHeldBytes(const std::string& address, size_t bytesBefore, size_t bytes);

private:
    struct AddressConnections
    {
        size_t Thread;
        size_t Connections = 0;
    };

    const size_t _times;
    std::mutex _mutex;
    std::map<std::string, AddressConnections> _addresses;
    // The number of connections of each thread. The library updates its own count so late that a thousand new
    // connections could go to the same thread.
    std::vector<int> _connections;
    std::map<std::string, size_t> _heldBytes;
};
