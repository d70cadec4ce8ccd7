#pragma once

#include "cloud/CloudCore.h"
#include "cloud/FairWorkers.h"
#include "cloud/server/Certificate.h"
#include "cloud/server/Port.h"

#include <memory>
#include <mutex>
#include <thread>
#include <vector>

class HttpDaemon;

// Accepts players on other machines. A request that waits for its answer does not block a thread.
class HttpListener
{
public:
    // Takes ownership of the socket. Without a certificate it speaks plain HTTP. Throws with a message for the
    // operator.
    HttpListener(CloudCore& core, const Port& port, std::optional<Certificate> certificate);
    // Closes the core, and sends the answers to all requests that have begun.
    ~HttpListener();

    // Uses this certificate for all new connections.
    void UseCertificate(Certificate certificate);

private:
    void Listen(const std::stop_token& stop);

    CloudCore& _core;
    const Port _port;
    Cloud::FairWorkers _readWorkers;
    std::mutex _mutex;
    // The last one gets all new connections. The others only serve the connections that they have; UseCertificate
    // removes those that have none left.
    std::vector<std::unique_ptr<HttpDaemon>> _daemons;
    std::jthread _listener;
};
