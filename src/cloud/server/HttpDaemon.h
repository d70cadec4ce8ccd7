#pragma once

#include "cloud/CloudCore.h"
#include "cloud/FairWorkers.h"
#include "cloud/server/Certificate.h"
#include "cloud/server/ConnectionQuotas.h"

#include <array>
#include <atomic>
#include <memory>
#include <microhttpd.h>
#include <optional>
#include <shared_mutex>

// The threads that serve all connections opened with the same certificate.
class HttpDaemon
{
public:
    // Without a certificate it speaks plain HTTP.
    HttpDaemon(CloudCore& core, Cloud::FairWorkers& readWorkers, std::optional<Certificate> certificate);
    ~HttpDaemon();

    // Takes ownership of the socket.
    void Add(int socket, const sockaddr& address, socklen_t size);
    bool HasNoConnections() const;
    // From now on no request reaches the core.
    void Close();

private:
    // Many threads, because each one goes through all of its connections for every request.
    static constexpr size_t ThreadsCount = 128;
    using Thread = std::unique_ptr<MHD_Daemon, decltype([](MHD_Daemon* thread) { MHD_stop_daemon(thread); })>;
    struct Exchange;

    static void OnConnection(void* self, MHD_Connection* connection, void**, MHD_ConnectionNotificationCode code);
    static void* OnFirstLine(void*, const char* path, MHD_Connection* connection);
    static MHD_Result OnData(
        void* self, MHD_Connection* connection, const char*, const char* method, const char*, const char* bytes,
        size_t* count, void** state);
    static void OnEnd(void* self, MHD_Connection*, void** state, MHD_RequestTerminationCode);

    // Changes how many bytes a request or its answer holds. Returns false when its address holds too many in total.
    bool UpdateHeldBytes(Exchange& exchange, size_t bytes);
    MHD_Result Handle(MHD_Connection* connection, Exchange& exchange);

    CloudCore& _core;
    Cloud::FairWorkers& _readWorkers;
    std::optional<Certificate> _certificate;
    // File numbers from this one on are reserved and never used for connections.
    const unsigned _firstReservedFile;
    ConnectionQuotas _quotas{ThreadsCount, size_t(_core.Options().AddressLimits)};
    std::atomic<int> _unsentCount = 0;
    std::shared_mutex _closing;
    bool _isClosed = false;
    // Declared last, so that the threads end before anything that they use.
    std::array<Thread, ThreadsCount> _threads;
};
