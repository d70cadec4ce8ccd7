#include "services/web/OpenSockets.h"

#include <algorithm>
#include <curl/curl.h>
#include <netinet/in.h>
#include <poll.h>
#include <unistd.h>
#include <utility>

namespace
{
const sockaddr& ToAddress(const std::string& bytes)
{
    return reinterpret_cast<const sockaddr&>(*bytes.data());
}

// The address from which this machine would now send to the server. Empty without a network.
std::string SourceFor(const std::string& server)
{
    sockaddr_in6 source{};
    socklen_t size = sizeof(source);
    // To connect a socket of this kind sends nothing.
    const int probe = socket(ToAddress(server).sa_family, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    const bool hasWay = connect(probe, &ToAddress(server), socklen_t(server.size())) == 0 &&
                        getsockname(probe, reinterpret_cast<sockaddr*>(&source), &size) == 0;
    close(probe);
    // IPv4 and IPv6 addresses have the port in the same place.
    source.sin6_port = 0;
    return hasWay ? std::string(reinterpret_cast<const char*>(&source), size) : "";
}

// Whether this machine still has the address.
bool IsOwn(const std::string& address)
{
    const int probe = socket(ToAddress(address).sa_family, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    const bool isOwn = bind(probe, &ToAddress(address), socklen_t(address.size())) == 0;
    close(probe);
    return isOwn;
}

// Whether a connection from the first address is lost when the system now sends from the second.
bool HasMoved(const std::string& from, const std::string& to)
{
    // A whole IPv4 address, or the part of an IPv6 address that names the network. The rest changes now and then while
    // older connections go on.
    constexpr size_t networkBytes = sizeof(sockaddr_in);
    return from != to && (from.compare(0, networkBytes, to, 0, networkBytes) != 0 || !IsOwn(from));
}
}

void OpenSockets::Watch(void* transfer)
{
    const curl_opensocket_callback open = [](void* self, curlsocktype, curl_sockaddr* server)
    { return static_cast<OpenSockets*>(self)->Open(*server); };
    const curl_closesocket_callback close = [](void* self, curl_socket_t socket)
    { return static_cast<OpenSockets*>(self)->Close(socket); };
    curl_easy_setopt(transfer, CURLOPT_OPENSOCKETFUNCTION, open);
    curl_easy_setopt(transfer, CURLOPT_OPENSOCKETDATA, this);
    curl_easy_setopt(transfer, CURLOPT_CLOSESOCKETFUNCTION, close);
    curl_easy_setopt(transfer, CURLOPT_CLOSESOCKETDATA, this);
}

int OpenSockets::Open(const curl_sockaddr& server)
{
    const int handle = socket(server.family, server.socktype | SOCK_CLOEXEC, server.protocol);
    const std::string address(reinterpret_cast<const char*>(&server.addr), server.addrlen);
    if (handle >= 0)
        _ways[handle] = {address, SourceFor(address)};
    return handle;
}

int OpenSockets::Close(int socket)
{
    _ways.erase(socket);
    return close(socket);
}

void OpenSockets::EndDead()
{
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    const bool hasSlept = now.tv_sec - std::exchange(_lastCheck, now.tv_sec) > KeptSeconds;
    for (const auto& [socket, way] : _ways)
    {
        // Without a network, the connection goes on if the same one comes back.
        const std::string source = SourceFor(way.Server);
        if (hasSlept || (!source.empty() && HasMoved(way.Source, source)))
            shutdown(socket, SHUT_RDWR);
    }
}

bool OpenSockets::HasInput(int ownPort) const
{
    return std::ranges::any_of(
        _ways,
        [ownPort](const auto& entry)
        {
            sockaddr_in6 own{};
            socklen_t size = sizeof(own);
            pollfd input{entry.first, POLLIN, 0};
            return getsockname(entry.first, reinterpret_cast<sockaddr*>(&own), &size) == 0 &&
                   ntohs(own.sin6_port) == ownPort && poll(&input, 1, 0) == 1;
        });
}
