#pragma once

#include <arpa/inet.h>
#include <mutex>
#include <netinet/in.h>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <vector>

// Accepts connections on this machine and answers each with the next text; without one it stays silent.
class SmallServer
{
public:
    explicit SmallServer(std::vector<std::string> answers) : _answers(std::move(answers))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof(address);
        bind(_socket, reinterpret_cast<sockaddr*>(&address), size);
        getsockname(_socket, reinterpret_cast<sockaddr*>(&address), &size);
        listen(_socket, 8);
        _port = ntohs(address.sin_port);
        _thread = std::thread([this] { Run(); });
    }

    ~SmallServer()
    {
        shutdown(_socket, SHUT_RDWR);
        _thread.join();
        close(_socket);
        for (const int open : _open)
            close(open);
    }

    std::string Url() const { return "http://127.0.0.1:" + std::to_string(_port) + "/a"; }

    // All received requests; each one is included at the latest when its answer arrives.
    std::vector<std::string> Requests() const
    {
        const std::lock_guard lock(_mutex);
        return _requests;
    }

private:
    void Run()
    {
        for (size_t i = 0;; ++i)
        {
            const int client = accept(_socket, nullptr, nullptr);
            if (client < 0)
                return;
            char request[4096];
            const ssize_t size = recv(client, request, sizeof(request), 0);
            const bool hasRequest = size > 0;
            if (const std::lock_guard lock(_mutex); hasRequest)
                _requests.emplace_back(request, size_t(size));
            if (hasRequest && i < _answers.size())
            {
                send(client, _answers[i].data(), _answers[i].size(), MSG_NOSIGNAL);
                close(client);
            }
            else
            {
                _open.push_back(client);
            }
        }
    }

    std::vector<std::string> _answers;
    mutable std::mutex _mutex;
    std::vector<std::string> _requests;
    std::vector<int> _open;
    int _socket = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    int _port = 0;
    std::thread _thread;
};
