#pragma once

#include "cloud/CloudCore.h"
#include "cloud/server/Certificate.h"
#include "cloud/server/Port.h"

// Lets the players of other machines in. A request that waits for its answer holds no thread.
class HttpDoor
{
public:
    // Takes the socket over. Without a certificate it speaks plain HTTP. Fails with a sentence.
    HttpDoor(CloudCore& core, const Port& port, std::optional<Certificate> certificate);
    // Closes the core, and sends the answers to all that has begun.
    ~HttpDoor();

private:
    class Daemon;
    std::unique_ptr<Daemon> _daemon;
};
