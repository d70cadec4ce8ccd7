#pragma once

#include <arpa/inet.h>
#include <mutex>
#include <netinet/in.h>
#include <string>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <vector>

// Answers each request on this machine with the next text, and ends the connection unless the text says "keep-alive".
// Without a text it stays silent.
class SmallServer
{
public:
    explicit SmallServer(std::vector<std::string> answers, std::string host = "127.0.0.1")
        : _answers(std::move(answers)),
          _host(std::move(host))
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = inet_addr(_host.c_str());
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

    std::string Url() const { return "http://" + _host + ":" + std::to_string(_port) + "/a"; }

    // All received requests; each one is included at the latest when its answer arrives.
    std::vector<std::string> Requests() const
    {
        const std::lock_guard lock(_mutex);
        return _requests;
    }

private:
    void Run()
    {
        for (int client; (client = accept(_socket, nullptr, nullptr)) >= 0;)
        {
            _open.push_back(client);
            while (AnswerNext(client))
            {
            }
        }
    }

    // Returns whether the connection goes on.
    bool AnswerNext(int client)
    {
        char request[4096];
        const ssize_t size = recv(client, request, sizeof(request), 0);
        if (size <= 0)
            return false;
        const size_t number = Requests().size();
        {
            const std::lock_guard lock(_mutex);
            _requests.emplace_back(request, size_t(size));
        }
        if (number >= _answers.size())
            return false;
        std::string answer = _answers[number];
        const bool isKept = answer.find("keep-alive") != answer.npos;
        // Unless it is told, the client may send its next request while the connection is being closed.
        if (!isKept && !answer.empty())
            answer.insert(answer.find("\r\n"), "\r\nConnection: close");
        send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
        if (isKept)
            return true;
        shutdown(client, SHUT_RDWR);
        return false;
    }

    std::vector<std::string> _answers;
    std::string _host;
    mutable std::mutex _mutex;
    std::vector<std::string> _requests;
    std::vector<int> _open;
    int _socket = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    int _port = 0;
    std::thread _thread;
};
