#include "cloud/server/HttpListener.h"

#include "cloud/server/HttpDaemon.h"

#include <algorithm>
#include <poll.h>
#include <unistd.h>

HttpListener::HttpListener(CloudCore& core, const Port& port, std::optional<Certificate> certificate)
    : _core(core),
      _port(port),
      // Only one request of each address is read at a time.
      _readWorkers(
          std::max(2u, std::thread::hardware_concurrency()), std::numeric_limits<size_t>::max(),
          Cloud::JobQueue<Cloud::FairWorkers::Job>(1))
{
    _daemons.push_back(std::make_unique<HttpDaemon>(core, _readWorkers, std::move(certificate)));
    _listener = std::jthread([this](const std::stop_token& stop) { Listen(stop); });
}

void HttpListener::Listen(const std::stop_token& stop)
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
            // Usually there are too many open files, which takes a moment to pass.
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
}

void HttpListener::UseCertificate(Certificate certificate)
{
    auto daemon = std::make_unique<HttpDaemon>(_core, _readWorkers, std::move(certificate));
    const std::lock_guard lock(_mutex);
    // The last daemon stays, because it may not have counted its newest connection yet.
    const auto last = _daemons.end() - 1;
    _daemons.erase(
        std::remove_if(_daemons.begin(), last, [](const auto& old) { return old->HasNoConnections(); }), last);
    _daemons.push_back(std::move(daemon));
}

HttpListener::~HttpListener()
{
    _listener.request_stop();
    shutdown(_port.Socket, SHUT_RDWR);
    _listener.join();
    close(_port.Socket);
    for (const auto& daemon : _daemons)
        daemon->Close();
    _readWorkers.Stop();
    _core.Close();
}
