#include "services/web/OpenSockets.h"

#include <algorithm>
#include <cerrno>
#include <curl/curl.h>
#include <netinet/in.h>
#include <poll.h>
#include <unistd.h>
#include <utility>

namespace
{
// This machine's end of the connection. IPv4 and IPv6 addresses have the port in the same place.
sockaddr_in6 OwnAddress(int socket)
{
    sockaddr_in6 own{};
    socklen_t size = sizeof(own);
    getsockname(socket, reinterpret_cast<sockaddr*>(&own), &size);
    return own;
}

// Whether this machine has lost the address. Only an address of its own can be bound.
bool IsLost(sockaddr_in6 address)
{
    address.sin6_port = 0;
    const int probe = socket(address.sin6_family, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    const bool isLost =
        bind(probe, reinterpret_cast<const sockaddr*>(&address), sizeof(address)) != 0 && errno == EADDRNOTAVAIL;
    close(probe);
    return isLost;
}
}

void OpenSockets::Watch(void* transfer)
{
    const curl_opensocket_callback open = [](void* self, curlsocktype, curl_sockaddr* server)
    { return static_cast<OpenSockets*>(self)->Open(*server); };
    curl_easy_setopt(transfer, CURLOPT_OPENSOCKETFUNCTION, open);
    curl_easy_setopt(transfer, CURLOPT_OPENSOCKETDATA, this);
}

int OpenSockets::Open(const curl_sockaddr& server)
{
    const int handle = socket(server.family, server.socktype | SOCK_CLOEXEC, server.protocol);
    if (handle >= 0)
        _sockets.insert(handle);
    return handle;
}

void OpenSockets::EndDead()
{
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    const bool hasSlept = now.tv_sec - std::exchange(_lastCheck, now.tv_sec) > KeptSeconds;
    std::erase_if(
        _sockets,
        [hasSlept](int socket)
        {
            const sockaddr_in6 own = OwnAddress(socket);
            // The library has closed it, which it does not always tell. Its number may belong to something else by now.
            if (own.sin6_family != AF_INET && own.sin6_family != AF_INET6)
                return true;
            if (hasSlept || IsLost(own))
                shutdown(socket, SHUT_RDWR);
            return false;
        });
}

bool OpenSockets::HasServerLeft(int ownPort) const
{
    const auto found =
        std::ranges::find(_sockets, ownPort, [](int socket) { return ntohs(OwnAddress(socket).sin6_port); });
    pollfd input{found == _sockets.end() ? -1 : *found, POLLIN, 0};
    return poll(&input, 1, 0) == 1;
}
