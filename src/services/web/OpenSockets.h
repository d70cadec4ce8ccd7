#pragma once

#include <ctime>
#include <set>

struct curl_sockaddr;

// The connections of the network library. The system does not end them when the machine moves to another network or
// sleeps, and a request on such a connection would wait in vain until its time is over.
class OpenSockets
{
public:
    // Servers keep a connection for at least this long after an answer.
    static constexpr long KeptSeconds = 25;

    // Makes the library open the sockets of a transfer here.
    void Watch(void* transfer);
    // Ends all connections from an address that this machine no longer has, and all after a sleep, also those on which
    // a request waits. Called at least every few seconds.
    void EndDead();
    // Whether the server has left the connection from this port. Call it before a request: an answer looks the same.
    bool HasServerLeft(int ownPort) const;

private:
    int Open(const curl_sockaddr& server);

    std::set<int> _sockets;
    time_t _lastCheck = 0;
};
