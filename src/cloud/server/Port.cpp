#include "cloud/server/Port.h"

#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "cloud/accounts/Secrets.h"

#include <arpa/inet.h>
#include <cstring>
#include <fstream>
#include <ifaddrs.h>
#include <memory>
#include <net/if.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <stdexcept>
#include <unistd.h>

namespace
{
// Whether the way to all other networks leads through this device, and not only to containers or virtual machines.
bool HasGateway(const std::string& device)
{
    const std::string zero = "00000000";
    std::ifstream routes("/proc/net/route");
    for (std::string line; std::getline(routes, line);)
        if (const auto fields = Split(line, "\t");
            fields.size() > 7 && fields[0] == device && fields[1] == zero && fields[7] == zero)
            return true;
    return false;
}

// The address with which this machine goes to others over IPv6, or an empty text if it cannot. Sends nothing.
std::string OwnIpv6Address()
{
    sockaddr_in6 address{.sin6_family = AF_INET6, .sin6_port = htons(443)};
    inet_pton(AF_INET6, "2000::", &address.sin6_addr);
    socklen_t size = sizeof(address);
    char text[INET6_ADDRSTRLEN] = "";
    const int probe = socket(AF_INET6, SOCK_DGRAM | SOCK_CLOEXEC, 0);
    if (connect(probe, reinterpret_cast<const sockaddr*>(&address), size) == 0 &&
        getsockname(probe, reinterpret_cast<sockaddr*>(&address), &size) == 0)
        inet_ntop(AF_INET6, &address.sin6_addr, text, sizeof(text));
    close(probe);
    return text;
}

// The address under which other machines are most likely to find this one.
std::string OwnAddress()
{
    ifaddrs* list = nullptr;
    getifaddrs(&list);
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> owner(list, freeifaddrs);
    std::string first;
    for (const ifaddrs* one = list; one; one = one->ifa_next)
    {
        if (!one->ifa_addr || one->ifa_addr->sa_family != AF_INET ||
            (one->ifa_flags & (IFF_UP | IFF_LOOPBACK)) != IFF_UP)
            continue;
        char text[INET_ADDRSTRLEN];
        inet_ntop(AF_INET, &reinterpret_cast<sockaddr_in*>(one->ifa_addr)->sin_addr, text, sizeof(text));
        if (HasGateway(one->ifa_name))
            return text;
        if (first.empty())
            first = text;
    }
    if (const std::string six = OwnIpv6Address(); !six.empty())
        return "[" + six + "]";
    return first.empty() ? "127.0.0.1" : first;
}

// Returns the socket, or -1 with the reason in errno.
int Listen(const std::string& host, const std::string& port)
{
    const addrinfo hints{.ai_flags = AI_PASSIVE | AI_NUMERICSERV, .ai_socktype = SOCK_STREAM};
    addrinfo* found = nullptr;
    if (getaddrinfo(host.c_str(), port.c_str(), &hints, &found) != 0)
        return errno = EADDRNOTAVAIL, -1;
    const std::unique_ptr<addrinfo, decltype(&freeaddrinfo)> owner(found, freeaddrinfo);
    const int handle = socket(found->ai_family, SOCK_STREAM | SOCK_CLOEXEC | SOCK_NONBLOCK, 0);
    if (handle < 0)
        return -1;
    const int yes = 1;
    const int no = 0;
    setsockopt(handle, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    setsockopt(handle, IPPROTO_IPV6, IPV6_V6ONLY, &no, sizeof(no));
    // For all connections to this port. Otherwise each TLS handshake takes one round trip more.
    setsockopt(handle, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    // Some tunnels lose larger packets without telling, and a player's progress would never arrive.
    const int bytesPerPacket = 1220;
    setsockopt(handle, IPPROTO_TCP, TCP_MAXSEG, &bytesPerPacket, sizeof(bytesPerPacket));
    if (bind(handle, found->ai_addr, found->ai_addrlen) == 0 && listen(handle, SOMAXCONN) == 0)
        return handle;
    const int error = errno;
    close(handle);
    errno = error;
    return -1;
}
}

Port Port::Open(const std::string& hostAndPort)
{
    const size_t colon = hostAndPort.rfind(':');
    const auto number = colon == std::string::npos ? std::nullopt : TryParseInt(hostAndPort.substr(colon + 1));
    if (!number || *number < 0 || *number > 65535)
        throw std::runtime_error("An address is written as HOST:PORT, not as " + hostAndPort + ".");
    const std::string written = hostAndPort.substr(0, colon);
    const std::string host = written.starts_with('[') ? written.substr(1, written.size() - 2) : written;

    int handle = Listen(host.empty() ? "::" : host, std::to_string(*number));
    if (handle < 0 && host.empty() && errno != EADDRINUSE)
        handle = Listen("0.0.0.0", std::to_string(*number));
    if (handle < 0)
        throw std::runtime_error("The server cannot listen on " + hostAndPort + ": " + std::strerror(errno) + ".");

    // IPv4 and IPv6 addresses have the port in the same place.
    sockaddr_in6 bound{};
    socklen_t size = sizeof(bound);
    getsockname(handle, reinterpret_cast<sockaddr*>(&bound), &size);
    const bool isLoopback = AddressKey(reinterpret_cast<sockaddr&>(bound)).empty();
    std::string shown = host.empty() || host == "*" || host == "::" || host == "0.0.0.0" ? "" : written;
    // On Debian a machine's own name usually means 127.0.1.1, so showing the name would promise too much.
    if (char text[INET_ADDRSTRLEN]; isLoopback && bound.sin6_family == AF_INET)
        shown = inet_ntop(AF_INET, &reinterpret_cast<sockaddr_in&>(bound).sin_addr, text, sizeof(text));
    return {handle, shown, ntohs(bound.sin6_port), isLoopback};
}

std::string Port::Name() const
{
    return (Host.empty() ? OwnAddress() : Host) + ":" + std::to_string(Number);
}

std::string AddressKey(const sockaddr& address)
{
    std::string_view bytes(reinterpret_cast<const char*>(&reinterpret_cast<const sockaddr_in&>(address).sin_addr), 4);
    if (address.sa_family == AF_INET6)
    {
        const in6_addr& six = reinterpret_cast<const sockaddr_in6&>(address).sin6_addr;
        const std::string_view all(reinterpret_cast<const char*>(&six), sizeof(six));
        if (IN6_IS_ADDR_LOOPBACK(&six))
            return "";
        bytes = IN6_IS_ADDR_V4MAPPED(&six) ? all.substr(12) : all.substr(0, 7);
    }
    return bytes.size() == 4 && bytes[0] == 127 ? "" : Cloud::ToHex(bytes);
}

std::string ForwardedAddressKey(std::string_view addresses)
{
    const std::string last(Trim(addresses.substr(addresses.rfind(',') + 1)));
    sockaddr_in four{.sin_family = AF_INET};
    if (inet_pton(AF_INET, last.c_str(), &four.sin_addr) == 1)
        return AddressKey(reinterpret_cast<const sockaddr&>(four));
    sockaddr_in6 six{.sin6_family = AF_INET6};
    if (inet_pton(AF_INET6, last.c_str(), &six.sin6_addr) == 1)
        return AddressKey(reinterpret_cast<const sockaddr&>(six));
    // Callers without a valid address share one set of limits.
    return "unknown";
}
