#include "cloud/server/HttpDaemon.h"

#include "base/hashes/Gzip.h"
#include "cloud/Answers.h"
#include "cloud/server/Port.h"

#include <algorithm>
#include <strings.h>
#include <sys/resource.h>
#include <unistd.h>
#include <utility>

namespace
{
constexpr unsigned IdleTimeoutSeconds = 30;
constexpr size_t BytesPerConnection = 4 * 1024;
// Larger requests are read on other threads: a hundred of them would noticeably delay everybody on the same thread.
constexpr size_t QuicklyReadBytes = 4 * 1024;
// A body that is too large is still received, so that its sender gets the refusal, but only up to this size.
constexpr size_t MaxDroppedBytes = 16 * MaxCloudBytes;
// Reserved for the database, the log and the like.
constexpr rlim_t ReservedFiles = 64;

std::string AddressOf(MHD_Connection* connection)
{
    return AddressKey(*MHD_get_connection_info(connection, MHD_CONNECTION_INFO_CLIENT_ADDRESS)->client_addr);
}

// Behind a proxy on this machine, every player still counts by their own address. A local program could pretend to be
// anybody, but gains little, because callers on this machine have almost no limits.
MHD_Result TakeForwardedAddress(void* request, MHD_ValueKind, const char* name, const char* value)
{
    // The last header counts: one that the player has sent comes before that of the proxy.
    if (value && strcasecmp(name, "X-Forwarded-For") == 0)
        static_cast<CloudRequest*>(request)->Address = ForwardedAddressKey(value);
    return MHD_YES;
}

// Every waiting listener needs an open file. Returns how many files connections may use.
unsigned RaiseLimitOfFiles()
{
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    files.rlim_cur = std::min<rlim_t>(files.rlim_max, 1 << 20);
    setrlimit(RLIMIT_NOFILE, &files);
    return unsigned(std::max(files.rlim_cur, 2 * ReservedFiles) - ReservedFiles);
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
    // Slows down callers who keep sending although they are refused. A proxy's connection stays open, as it also serves
    // others.
    if (answer.Status == 429 && !AddressOf(connection).empty())
        MHD_add_response_header(response, MHD_HTTP_HEADER_CONNECTION, "close");
    const MHD_Result result = MHD_queue_response(connection, unsigned(answer.Status), response);
    MHD_destroy_response(response);
    return result;
}
}

// A request from its first line to the last byte of its answer.
struct HttpDaemon::Exchange
{
    CloudRequest Request;
    // The address whose share of the memory holds the body, until the answer is sent.
    std::string Address;
    size_t HeldBytes = 0;
    bool HasHeaders = false;
    bool IsHandled = false;
    CloudAnswer Answer;
};

HttpDaemon::HttpDaemon(CloudCore& core, Cloud::FairWorkers& readWorkers, std::optional<Certificate> certificate)
    : _core(core),
      _readWorkers(readWorkers),
      _certificate(std::move(certificate)),
      _firstReservedFile(RaiseLimitOfFiles())
{
    std::vector<MHD_OptionItem> options{
        {MHD_OPTION_CONNECTION_LIMIT, _firstReservedFile},
        {MHD_OPTION_CONNECTION_TIMEOUT, IdleTimeoutSeconds},
        {MHD_OPTION_CONNECTION_MEMORY_LIMIT, BytesPerConnection},
        {MHD_OPTION_NOTIFY_CONNECTION, intptr_t(&OnConnection), this},
        {MHD_OPTION_URI_LOG_CALLBACK, intptr_t(&OnFirstLine), this},
        {MHD_OPTION_NOTIFY_COMPLETED, intptr_t(&OnEnd), this}};
    if (_certificate)
    {
        options.push_back({MHD_OPTION_HTTPS_MEM_CERT, 0, _certificate->Text.data()});
        options.push_back({MHD_OPTION_HTTPS_MEM_KEY, 0, _certificate->Key.data()});
        // The caller may choose the key exchange. All clients support these two, and others take several times as long.
        options.push_back(
            {MHD_OPTION_HTTPS_PRIORITIES, 0, const_cast<char*>("NORMAL:-GROUP-ALL:+GROUP-X25519:+GROUP-SECP256R1")});
    }
    options.push_back({MHD_OPTION_END});
    // Not epoll, because with it the library keeps a thread busy for as long as a caller takes for the TLS handshake.
    const unsigned flags = MHD_USE_POLL_INTERNAL_THREAD | MHD_USE_NO_LISTEN_SOCKET | MHD_ALLOW_SUSPEND_RESUME |
                           (_certificate ? MHD_USE_TLS : 0);
    for (Thread& thread : _threads)
    {
        thread.reset(MHD_start_daemon(
            flags, 0, nullptr, nullptr, &OnData, this, MHD_OPTION_ARRAY, options.data(), MHD_OPTION_END));
        if (!thread)
            throw std::runtime_error(
                "The server cannot start: it gets too few files or threads, or its certificate is invalid.");
    }
}

// Waits for the last answers, because the library must not be stopped while a connection is suspended.
HttpDaemon::~HttpDaemon()
{
    Close();
    for (int waited = 0; _unsentCount > 0 && waited < 100; ++waited)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
}

void HttpDaemon::Add(int socket, const sockaddr& address, socklen_t size)
{
    // A new file gets the lowest free number, so this one means that only the reserved files are left.
    if (unsigned(socket) >= _firstReservedFile)
        return void(close(socket));
    const std::string key = AddressKey(address);
    std::optional<size_t> thread;
    // Connections from a proxy belong to many players, so they are spread over all threads.
    if (key.empty())
        thread = size_t(socket) % ThreadsCount;
    else if (_core.AdmitConnection(key))
        thread = _quotas.Admit(key);

    if (!thread)
        close(socket);
    else if (!MHD_add_connection(_threads[*thread].get(), socket, &address, size))
        _quotas.Release(key);
}

bool HttpDaemon::HasNoConnections() const
{
    return std::ranges::all_of(
        _threads, [](const Thread& thread)
        { return MHD_get_daemon_info(thread.get(), MHD_DAEMON_INFO_CURRENT_CONNECTIONS)->num_connections == 0; });
}

void HttpDaemon::Close()
{
    const std::unique_lock lock(_closing);
    _isClosed = true;
}

void HttpDaemon::OnConnection(void* self, MHD_Connection* connection, void**, MHD_ConnectionNotificationCode code)
{
    if (code == MHD_CONNECTION_NOTIFY_CLOSED)
        static_cast<HttpDaemon*>(self)->_quotas.Release(AddressOf(connection));
}

// This is the only place where the library passes the path with its query.
void* HttpDaemon::OnFirstLine(void*, const char* path, MHD_Connection* connection)
{
    return new Exchange{{.Address = AddressOf(connection), .Path = path ? path : ""}};
}

// Called for the headers, for each part of the body, at its end, and once more when the answer is ready.
MHD_Result HttpDaemon::OnData(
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
        if (exchange.Request.Address.empty())
            MHD_get_connection_values(connection, MHD_HEADER_KIND, &TakeForwardedAddress, &exchange.Request);
        exchange.Address = exchange.Request.Address;
        return MHD_YES;
    }
    auto& daemon = *static_cast<HttpDaemon*>(self);
    if (*count > 0)
    {
        const bool isTaken = Receive(exchange.Request, {bytes, std::exchange(*count, 0)});
        return isTaken && daemon.UpdateHeldBytes(exchange, exchange.Request.Body.size()) ? MHD_YES : MHD_NO;
    }
    if (exchange.IsHandled)
        return daemon.UpdateHeldBytes(exchange, exchange.Answer.Body.size()) ? SendAnswer(connection, exchange.Answer)
                                                                             : MHD_NO;
    return daemon.UpdateHeldBytes(exchange, Cloud::ParsedSize(exchange.Request.Body))
               ? daemon.Handle(connection, exchange)
               : MHD_NO;
}

bool HttpDaemon::UpdateHeldBytes(Exchange& exchange, size_t bytes)
{
    return exchange.Address.empty() ||
           _quotas.UpdateHeldBytes(exchange.Address, std::exchange(exchange.HeldBytes, bytes), bytes);
}

MHD_Result HttpDaemon::Handle(MHD_Connection* connection, Exchange& exchange)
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
        _readWorkers.Add({handle, request->Address});
    else
        handle(false);
    return MHD_YES;
}

void HttpDaemon::OnEnd(void* self, MHD_Connection*, void** state, MHD_RequestTerminationCode)
{
    const std::unique_ptr<Exchange> exchange(static_cast<Exchange*>(std::exchange(*state, nullptr)));
    if (!exchange)
        return;
    auto& daemon = *static_cast<HttpDaemon*>(self);
    daemon.UpdateHeldBytes(*exchange, 0);
    if (exchange->IsHandled)
        --daemon._unsentCount;
}
