#pragma once

#include "cloud/CloudRequest.h"

#include <string_view>

struct ssl_st;

// A bare connection to a server on this machine, for tests and the benchmark. It can send anything, accepts any
// certificate, and is small enough to have thousands of them.
class WireClient
{
public:
    WireClient(int port, bool usesTls);
    ~WireClient();
    WireClient(const WireClient&) = delete;

    // False when the connection is gone.
    bool SendBytes(std::string_view bytes);
    bool Send(std::string_view path, std::string_view token, std::string_view body);
    // Waits; the status is 0 when the connection ends without an answer.
    CloudAnswer Receive();
    CloudAnswer Ask(std::string_view operation, std::string_view token, std::string_view body);
    // True when the server has closed the connection.
    bool IsEnded() const;

    // The pin of the server's certificate; see Certificate::Pin.
    std::string ServerPin() const;

    // The player's address as a proxy on this machine would send it.
    std::string ForwardedFor;

private:
    bool ReceiveMore();

    int _socket;
    ssl_st* _tls = nullptr;
    std::string _received;
};
