#include "cloud/WireClient.h"

#include "cloud/server/Certificate.h"

#include <arpa/inet.h>
#include <csignal>
#include <netinet/tcp.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <poll.h>
#include <unistd.h>

WireClient::WireClient(int port, bool usesTls) : _socket(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0))
{
    std::signal(SIGPIPE, SIG_IGN);
    const int yes = 1;
    const timeval patience{.tv_sec = 40};
    setsockopt(_socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    setsockopt(_socket, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof(patience));
    const sockaddr_in address{AF_INET, htons(uint16_t(port)), {htonl(INADDR_LOOPBACK)}};
    if (connect(_socket, reinterpret_cast<const sockaddr*>(&address), sizeof(address)) != 0 || !usesTls)
        return;
    static SSL_CTX* const context = SSL_CTX_new(TLS_client_method());
    _tls = SSL_new(context);
    SSL_set_mode(_tls, SSL_MODE_RELEASE_BUFFERS);
    SSL_set_fd(_tls, _socket);
    SSL_connect(_tls);
}

WireClient::~WireClient()
{
    SSL_free(_tls);
    close(_socket);
}

bool WireClient::SendBytes(std::string_view bytes)
{
    while (!bytes.empty())
    {
        const auto sent =
            _tls ? SSL_write(_tls, bytes.data(), int(bytes.size())) : write(_socket, bytes.data(), bytes.size());
        if (sent <= 0)
            return false;
        bytes.remove_prefix(size_t(sent));
    }
    return true;
}

bool WireClient::Send(std::string_view path, std::string_view token, std::string_view body)
{
    std::string request = "POST ";
    request.append(path).append(" HTTP/1.1\r\nHost: cove\r\nAuthorization: Bearer ").append(token);
    if (!ForwardedFor.empty())
        request.append("\r\nX-Forwarded-For: ").append(ForwardedFor);
    request.append("\r\nContent-Length: " + std::to_string(body.size()) + "\r\n\r\n").append(body);
    return SendBytes(request);
}

bool WireClient::ReceiveMore()
{
    char part[16384];
    const auto count = _tls ? SSL_read(_tls, part, sizeof(part)) : read(_socket, part, sizeof(part));
    _received.append(part, count > 0 ? size_t(count) : 0);
    return count > 0;
}

CloudAnswer WireClient::Receive()
{
    constexpr std::string_view lengthName = "Content-Length: ";
    size_t end = 0;
    while ((end = _received.find("\r\n\r\n")) == std::string::npos)
        if (!ReceiveMore())
            return {0};
    const size_t length = _received.find(lengthName);
    const size_t size = length < end ? std::stoul(_received.substr(length + lengthName.size(), 12)) : 0;
    while (_received.size() < end + 4 + size)
        if (!ReceiveMore())
            return {0};
    CloudAnswer answer{std::stoi(_received.substr(_received.find(' '), 4)), _received.substr(end + 4, size)};
    _received.erase(0, end + 4 + size);
    return answer;
}

CloudAnswer WireClient::Ask(std::string_view operation, std::string_view token, std::string_view body)
{
    return Send("/v1/" + std::string(operation), token, body) ? Receive() : CloudAnswer{0};
}

bool WireClient::IsEnded() const
{
    pollfd state{_socket, POLLRDHUP, 0};
    return poll(&state, 1, 0) > 0;
}

std::string WireClient::ServerPin() const
{
    const std::unique_ptr<X509, decltype(&X509_free)> shown(SSL_get1_peer_certificate(_tls), X509_free);
    const std::unique_ptr<BIO, decltype(&BIO_free)> text(BIO_new(BIO_s_mem()), BIO_free);
    PEM_write_bio_X509(text.get(), shown.get());
    char* bytes = nullptr;
    const long size = BIO_get_mem_data(text.get(), &bytes);
    return Certificate{{bytes, size_t(size)}, ""}.Pin();
}
