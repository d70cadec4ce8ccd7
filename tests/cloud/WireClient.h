#pragma once

#include "cloud/CloudRequest.h"

#include <string_view>

struct ssl_st;

// One bare connection to a server on this machine, for tests and the benchmark: it can send anything, and thousands of
// them cost little. It believes any certificate.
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
    // The server has closed it.
    bool IsEnded() const;

    // What the server shows to prove who it is; see Certificate::Pin.
    std::string ServerPin() const;

    // The player's address, as a proxy on this machine would tell it.
    std::string ForwardedFor;

private:
    bool ReceiveMore();

    int _socket;
    ssl_st* _tls = nullptr;
    std::string _received;
};
