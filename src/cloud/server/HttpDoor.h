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

// Lets the players of other machines in. A request that waits for its answer holds no thread.
class HttpDoor
{
public:
    // Takes the socket over. Without a certificate it speaks plain HTTP. Fails with a sentence.
    HttpDoor(CloudCore& core, const Port& port, std::optional<Certificate> certificate);
    // Closes the core, and sends the answers to all that has begun.
    ~HttpDoor();

    // Whoever comes from now on sees this certificate.
    void Renew(Certificate certificate);

private:
    void Listen(const std::stop_token& stop);

    CloudCore& _core;
    const Port _port;
    Cloud::FairWorkers _readers;
    std::mutex _mutex;
    // Whoever comes goes to the last one; the others serve those who came to them, and go when these have gone.
    std::vector<std::unique_ptr<HttpDaemon>> _daemons;
    std::jthread _listener;
};
