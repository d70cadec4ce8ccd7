#include "cloud/server/HttpDoor.h"

#include "base/hashes/Gzip.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <map>
#include <microhttpd.h>
#include <poll.h>
#include <shared_mutex>
#include <strings.h>
#include <sys/resource.h>
#include <unistd.h>
#include <utility>

namespace
{
// With poll each looks through its share of the connections for every request.
constexpr size_t DoorThreads = 128;
constexpr unsigned SilenceSeconds = 30;
constexpr size_t BytesAConnection = 4 * 1024;
constexpr int ConnectionsAnAddress = 200;
// Of requests that come in or wait for their answer, and of answers on their way. As JSON they take ten times as much.
constexpr size_t HeldBytesAnAddress = 8 * MaxCloudBytes;
// What games send, mostly: for all connections of an address there is room for as much, whatever else they hold.
constexpr size_t UsualBytes = 64 * 1024;
// Larger ones take so long to read that whoever shares the thread would notice a hundred of them.
constexpr size_t QuicklyReadBytes = 4 * 1024;
// A body that is too large is read to its end, so that its sender hears the refusal; but not an endless one.
constexpr size_t MaxDroppedBytes = 16 * MaxCloudBytes;
// For the database, the log and the like.
constexpr rlim_t SpareFiles = 64;

// A request from its first line to the last byte of its answer.
struct Exchange
{
    CloudRequest Request;
    // Whoever is counted for the bytes of the body until the answer is sent.
    std::string Caller;
    size_t HeldBytes = 0;
    bool HasHeaders = false;
    bool IsHandled = false;
    CloudAnswer Answer;
};

std::string CallerOf(MHD_Connection* connection)
{
    return CallerName(*MHD_get_connection_info(connection, MHD_CONNECTION_INFO_CLIENT_ADDRESS)->client_addr);
}

// Behind a proxy on this machine every player has an address of his own all the same. Callers of this machine have no
// limits, so that it is nothing to them whose name they take.
MHD_Result TakeForwardedCaller(void* request, MHD_ValueKind, const char* name, const char* value)
{
    // A header that the player has sent himself comes before that of the proxy.
    if (value && strcasecmp(name, "X-Forwarded-For") == 0)
    {
        auto& caller = *static_cast<CloudRequest*>(request);
        caller.Address = ForwardedCallerName(value);
        caller.IsLocal = caller.Address.empty();
    }
    return MHD_YES;
}

// Every waiting listener is an open file.
unsigned RaiseLimitOfFiles()
{
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = std::min<rlim_t>(files.rlim_max, 1 << 20);
    setrlimit(RLIMIT_NOFILE, &files);
    return unsigned(std::max(files.rlim_cur, 2 * SpareFiles) - SpareFiles);
}

bool Receive(CloudRequest& request, std::string_view bytes)
{
    if (request.DroppedBytes == 0 && request.Body.size() + bytes.size() <= MaxCloudBytes)
        request.Body += bytes;
    else
    {
        request.DroppedBytes += request.Body.size() + bytes.size();
        std::string().swap(request.Body);
    }
    return request.DroppedBytes <= MaxDroppedBytes;
}

MHD_Result SendAnswer(MHD_Connection* connection, CloudAnswer& answer)
{
    MHD_Response* response =
        MHD_create_response_from_buffer(answer.Body.size(), answer.Body.data(), MHD_RESPMEM_PERSISTENT);
    if (!response)
        return MHD_NO;
    MHD_add_response_header(response, MHD_HTTP_HEADER_CONTENT_TYPE, "application/json");
    const MHD_Result result = MHD_queue_response(connection, unsigned(answer.Status), response);
    MHD_destroy_response(response);
    return result;
}
}

class HttpDoor::Daemon
{
public:
    Daemon(CloudCore& core, Cloud::FairWorkers& readers, std::optional<Certificate> certificate)
        : _core(core),
          _readers(readers),
          _certificate(std::move(certificate))
    {
        std::vector<MHD_OptionItem> options{
            {MHD_OPTION_CONNECTION_LIMIT, RaiseLimitOfFiles()},
            {MHD_OPTION_CONNECTION_TIMEOUT, SilenceSeconds},
            {MHD_OPTION_CONNECTION_MEMORY_LIMIT, BytesAConnection},
            {MHD_OPTION_NOTIFY_CONNECTION, intptr_t(&OnConnection), this},
            {MHD_OPTION_URI_LOG_CALLBACK, intptr_t(&OnFirstLine), this},
            {MHD_OPTION_NOTIFY_COMPLETED, intptr_t(&OnEnd), this}};
        if (_certificate)
        {
            options.push_back({MHD_OPTION_HTTPS_MEM_CERT, 0, _certificate->Text.data()});
            options.push_back({MHD_OPTION_HTTPS_MEM_KEY, 0, _certificate->Key.data()});
            // A caller may choose the key exchange, and others cost several times as much. Everybody knows these two.
            options.push_back(
                {MHD_OPTION_HTTPS_PRIORITIES, 0,
                 const_cast<char*>("NORMAL:-GROUP-ALL:+GROUP-X25519:+GROUP-SECP256R1")});
        }
        options.push_back({MHD_OPTION_END});
        // With epoll the library keeps a thread busy for as long as a caller takes over his TLS handshake.
        const unsigned flags = MHD_USE_POLL_INTERNAL_THREAD | MHD_USE_NO_LISTEN_SOCKET | MHD_ALLOW_SUSPEND_RESUME |
                               (_certificate ? MHD_USE_TLS : 0);
        for (Thread& thread : _threads)
        {
            thread.reset(MHD_start_daemon(
                flags, 0, nullptr, nullptr, &OnData, this, MHD_OPTION_ARRAY, options.data(), MHD_OPTION_END));
            if (!thread)
                throw std::runtime_error("The server cannot open its door with this certificate.");
        }
    }

    void Add(int socket, const sockaddr& address, socklen_t size)
    {
        const std::string caller = CallerName(address);
        // Behind a proxy they are many players, and take the threads in turn.
        MHD_Daemon* thread = caller.empty() ? _threads[size_t(socket) % DoorThreads].get() : Admit(caller);
        if (!thread)
            close(socket);
        else if (!MHD_add_connection(thread, socket, &address, size))
            Leave(caller);
    }

    bool IsDeserted() const
    {
        return std::ranges::all_of(
            _threads, [](const Thread& thread)
            { return MHD_get_daemon_info(thread.get(), MHD_DAEMON_INFO_CURRENT_CONNECTIONS)->num_connections == 0; });
    }

    // From now on no request reaches the core.
    void Close()
    {
        const std::unique_lock lock(_closing);
        _isClosed = true;
    }

    // The library must not be stopped while a connection is suspended.
    ~Daemon()
    {
        Close();
        for (int waited = 0; _unsentCount > 0 && waited < 100; ++waited)
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }

private:
    using Thread = std::unique_ptr<MHD_Daemon, decltype([](MHD_Daemon* thread) { MHD_stop_daemon(thread); })>;
    struct Guest
    {
        size_t Thread;
        int Connections = 0;
    };

    // All connections of an address share a thread, and whoever comes gets the emptiest: whatever somebody sends, he
    // keeps only his own busy. Nothing for one connection too many.
    MHD_Daemon* Admit(const std::string& caller)
    {
        if (!_core.MayConnect(caller))
            return nullptr;
        const std::lock_guard lock(_mutex);
        const size_t emptiest = size_t(std::ranges::min_element(_connections) - _connections.begin());
        Guest& guest = _guests.try_emplace(caller, emptiest).first->second;
        if (guest.Connections == ConnectionsAnAddress)
            return nullptr;
        ++guest.Connections;
        ++_connections[guest.Thread];
        return _threads[guest.Thread].get();
    }

    void Leave(const std::string& caller)
    {
        const std::lock_guard lock(_mutex);
        const auto guest = _guests.find(caller);
        if (guest == _guests.end())
            return;
        --_connections[guest->second.Thread];
        if (--guest->second.Connections == 0)
            _guests.erase(guest);
    }

    static void OnConnection(void* self, MHD_Connection* connection, void**, MHD_ConnectionNotificationCode code)
    {
        if (code == MHD_CONNECTION_NOTIFY_CLOSED)
            static_cast<Daemon*>(self)->Leave(CallerOf(connection));
    }

    // Only here the path still has its query.
    static void* OnFirstLine(void*, const char* path, MHD_Connection* connection)
    {
        const std::string caller = CallerOf(connection);
        return new Exchange{{.Address = caller, .IsLocal = caller.empty(), .Path = path ? path : ""}};
    }

    // Comes for the headers, for each part of the body, at its end, and once more when the answer is there.
    static MHD_Result OnData(
        void* self, MHD_Connection* connection, const char*, const char* method, const char*, const char* bytes,
        size_t* count, void** state)
    {
        Exchange& exchange = *static_cast<Exchange*>(*state);
        if (!std::exchange(exchange.HasHeaders, true))
        {
            const char* authorization =
                MHD_lookup_connection_value(connection, MHD_HEADER_KIND, MHD_HTTP_HEADER_AUTHORIZATION);
            exchange.Request.Method = method;
            exchange.Request.Authorization = authorization ? authorization : "";
            if (exchange.Request.IsLocal)
                MHD_get_connection_values(connection, MHD_HEADER_KIND, &TakeForwardedCaller, &exchange.Request);
            exchange.Caller = exchange.Request.Address;
            return MHD_YES;
        }
        auto& daemon = *static_cast<Daemon*>(self);
        if (*count > 0)
        {
            const bool isTaken = Receive(exchange.Request, {bytes, std::exchange(*count, 0)});
            return isTaken && daemon.Hold(exchange, exchange.Request.Body.size()) ? MHD_YES : MHD_NO;
        }
        if (exchange.IsHandled)
            return daemon.Hold(exchange, exchange.Answer.Body.size()) ? SendAnswer(connection, exchange.Answer)
                                                                      : MHD_NO;
        return daemon.Handle(connection, exchange);
    }

    // Answers whether a request or its answer may take so much beside the others of its caller.
    bool Hold(Exchange& exchange, size_t bytes)
    {
        if (exchange.Caller.empty())
            return true;
        const std::lock_guard lock(_mutex);
        const auto held = _heldBytes.try_emplace(exchange.Caller).first;
        held->second = held->second - std::exchange(exchange.HeldBytes, bytes) + bytes;
        const size_t most = HeldBytesAnAddress + (bytes <= UsualBytes ? ConnectionsAnAddress * UsualBytes : 0);
        const bool isAllowed = held->second <= most;
        if (held->second == 0)
            _heldBytes.erase(held);
        return isAllowed;
    }

    MHD_Result Handle(MHD_Connection* connection, Exchange& exchange)
    {
        const std::shared_lock lock(_closing);
        if (_isClosed)
            return MHD_NO;
        exchange.IsHandled = true;
        ++_unsentCount;
        MHD_suspend_connection(connection);
        const auto request = std::make_shared<const CloudRequest>(std::exchange(exchange.Request, {}));
        const auto handle = [this, request, connection, &exchange](bool)
        {
            _core.Handle(
                *request,
                [connection, &exchange](CloudAnswer answer)
                {
                    exchange.Answer = std::move(answer);
                    MHD_resume_connection(connection);
                });
        };
        // A few hundred packed bytes may become 256 KB.
        if (request->Body.size() > QuicklyReadBytes || IsGzip(request->Body))
            _readers.Add({handle, request->Address});
        else
            handle(false);
        return MHD_YES;
    }

    static void OnEnd(void* self, MHD_Connection*, void** state, MHD_RequestTerminationCode)
    {
        const std::unique_ptr<Exchange> exchange(static_cast<Exchange*>(std::exchange(*state, nullptr)));
        if (!exchange)
            return;
        auto& daemon = *static_cast<Daemon*>(self);
        daemon.Hold(*exchange, 0);
        if (exchange->IsHandled)
            --daemon._unsentCount;
    }

    CloudCore& _core;
    Cloud::FairWorkers& _readers;
    std::optional<Certificate> _certificate;
    std::atomic<int> _unsentCount = 0;
    std::shared_mutex _closing;
    bool _isClosed = false;
    std::mutex _mutex;
    std::map<std::string, Guest> _guests;
    // Of each thread. The library counts them later, when a thousand may have come to the same one.
    std::array<int, DoorThreads> _connections{};
    std::map<std::string, size_t> _heldBytes;
    // Last, so that they end first.
    std::array<Thread, DoorThreads> _threads;
};

HttpDoor::HttpDoor(CloudCore& core, const Port& port, std::optional<Certificate> certificate)
    : _core(core),
      _port(port),
      // Of each address they read one at a time.
      _readers(
          std::max(2u, std::thread::hardware_concurrency()), std::numeric_limits<size_t>::max(),
          Cloud::JobQueue<Cloud::FairWorkers::Job>(1))
{
    _daemons.push_back(std::make_unique<Daemon>(core, _readers, std::move(certificate)));
    _listener = std::jthread([this](const std::stop_token& stop) { Listen(stop); });
}

void HttpDoor::Listen(const std::stop_token& stop)
{
    pollfd waiting{_port.Socket, POLLIN, 0};
    while (poll(&waiting, 1, -1), !stop.stop_requested())
    {
        sockaddr_storage caller{};
        auto& address = reinterpret_cast<sockaddr&>(caller);
        socklen_t size = sizeof(caller);
        const int socket = accept4(_port.Socket, &address, &size, SOCK_CLOEXEC | SOCK_NONBLOCK);
        const std::lock_guard lock(_mutex);
        if (socket >= 0)
            _daemons.back()->Add(socket, address, size);
        else
            // Mostly there are too many open files.
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
}

void HttpDoor::Renew(Certificate certificate)
{
    auto daemon = std::make_unique<Daemon>(_core, _readers, std::move(certificate));
    const std::lock_guard lock(_mutex);
    // The last one may not have counted yet who has just come.
    const auto last = _daemons.end() - 1;
    _daemons.erase(std::remove_if(_daemons.begin(), last, [](const auto& old) { return old->IsDeserted(); }), last);
    _daemons.push_back(std::move(daemon));
}

HttpDoor::~HttpDoor()
{
    _listener.request_stop();
    shutdown(_port.Socket, SHUT_RDWR);
    _listener.join();
    close(_port.Socket);
    for (const auto& daemon : _daemons)
        daemon->Close();
    _readers.Stop();
    _core.Close();
}
