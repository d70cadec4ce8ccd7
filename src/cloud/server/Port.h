#pragma once

#include <string>
#include <string_view>

struct sockaddr;

// The socket on which a server waits for its players.
struct Port
{
    // "HOST:PORT" or "[::1]:8470"; an empty host means all addresses, port 0 a free one. Throws with a message for the
    // operator.
    static Port Open(const std::string& hostAndPort);

    // What players enter to reach this server: "192.0.2.7:8470". It changes with the machine's address.
    std::string Name() const;

    int Socket = -1;
    // As a number; 0.0.0.0 or [::] for all addresses.
    std::string Host;
    int Number = 0;
    bool IsLoopback = false;
};

// The address as limits count it: for IPv6 only its first 56 bits, because one home can have all addresses that begin
// with them. Empty for this machine.
std::string AddressKey(const sockaddr& address);
// Like AddressKey, for the list of addresses that a proxy on this machine sends. Only the last one counts, because the
// proxy has added it itself.
std::string ForwardedAddressKey(std::string_view addresses);
