#include "cloud/server/Port.h"

#include "base/files/WholeFile.h"
#include "base/text/Numbers.h"
#include "base/text/Split.h"
#include "cloud/accounts/Secrets.h"

#include <arpa/inet.h>
#include <cstring>
#include <glob.h>
#include <ifaddrs.h>
#include <memory>
#include <net/if.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <stdexcept>
#include <unistd.h>

namespace
{
// "192.0.2.7" or "[2001:db8::7]".
std::string Written(const sockaddr& address)
{
    const bool isSix = address.sa_family == AF_INET6;
    const socklen_t size = isSix ? sizeof(sockaddr_in6) : sizeof(sockaddr_in);
    char text[NI_MAXHOST] = "";
    getnameinfo(&address, size, text, sizeof(text), nullptr, 0, NI_NUMERICHOST);
    return isSix ? "[" + std::string(text) + "]" : text;
}

// How likely it is that friends reach this machine through a device; 0 if they never do.
int RankOf(const ifaddrs& device)
{
    const std::string name = device.ifa_name;
    // A VPN, in which friends rarely are too. On some rented machines it is the only network.
    if (device.ifa_flags & IFF_POINTOPOINT)
        return 1;
    // The way to all other networks leads through this device.
    if (ReadWholeFile("/proc/net/route").value_or("").find("\n" + name + "\t00000000\t") != std::string::npos)
        return 3;
    // Other bridges lead only to containers and virtual machines, unless a network card is part of them.
    const std::string folder = "/sys/class/net/" + name;
    glob_t cards{};
    const bool hasCard = glob((folder + "/lower_*/device").c_str(), 0, nullptr, &cards) == 0;
    globfree(&cards);
    return access((folder + "/bridge").c_str(), F_OK) == 0 && !hasCard ? 0 : 2;
}

// The address under which others in the same network find this machine; 127.0.0.1 if there is none.
std::string OwnAddress(bool isFour)
{
    ifaddrs* list = nullptr;
    getifaddrs(&list);
    const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> owner(list, freeifaddrs);
    std::string best = "127.0.0.1";
    int bestRank = 0;
    for (const ifaddrs* one = list; one; one = one->ifa_next)
    {
        const std::string address = one->ifa_addr ? Written(*one->ifa_addr) : "";
        // An address with a % ends differently on each machine.
        if ((one->ifa_flags & (IFF_RUNNING | IFF_LOOPBACK)) != IFF_RUNNING || address.empty() ||
            address.find_first_of(isFour ? "[" : "%") != std::string::npos)
            continue;
        if (const int rank = RankOf(*one); rank > bestRank)
        {
            best = address;
            bestRank = rank;
        }
    }
    return best;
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
    // Some tunnels lose larger packets without telling. Players' machines keep to this size too, so progress arrives.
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
    const sockaddr& address = reinterpret_cast<sockaddr&>(bound);
    return {handle, Written(address), ntohs(bound.sin6_port), AddressKey(address).empty()};
}

std::string Port::Name() const
{
    return (Host == "0.0.0.0" || Host == "[::]" ? OwnAddress(Host == "0.0.0.0") : Host) + ":" + std::to_string(Number);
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
