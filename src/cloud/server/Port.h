#pragma once

#include <string>
#include <string_view>

struct sockaddr;

// The socket on which a server waits for its players.
struct Port
{
    // "HOST:PORT", "[::1]:8470"; an empty host means all addresses, port 0 a free one. Fails with a sentence.
    static Port Open(const std::string& hostAndPort);

    int Socket = -1;
    // What a player types to get here: "192.0.2.7:8470".
    std::string Name;
    bool IsLoopback = false;
};

// Under which name a caller is counted: his address, of IPv6 its first 56 bits, since many homes have all that begin so.
// Empty for this machine.
std::string CallerName(const sockaddr& address);
// The same from the list of addresses that a proxy on this machine sends along; it has added the last one itself.
std::string ForwardedCallerName(std::string_view addresses);
