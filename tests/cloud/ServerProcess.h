#pragma once

#include "base/json/Json.h"
#include "engine/resources/ResourceFolder.h"

#include <csignal>
#include <cstdio>
#include <ctime>
#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>
#include <utility>

// Includes all threads of the process; 0 means this process.
inline double ProcessorSeconds(pid_t process)
{
    clockid_t clock{};
    timespec time{};
    clock_getcpuclockid(process, &clock);
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Runs the real server program as a child process, which never outlives the test.
class ServerProcess
{
public:
    // Returns when the server has printed its first line or has ended.
    explicit ServerProcess(std::vector<std::string> arguments)
    {
        arguments.insert(arguments.begin(), ResourceFolder().parent_path() / "tessarine-server");
        std::vector<char*> pointers;
        for (std::string& argument : arguments)
            pointers.push_back(argument.data());
        pointers.push_back(nullptr);
        int output[2];
        if (pipe2(output, O_CLOEXEC) != 0)
            throw std::runtime_error("no pipe for the server");
        if ((_id = fork()) == 0)
        {
            prctl(PR_SET_PDEATHSIG, SIGKILL);
            dup2(output[1], STDOUT_FILENO);
            dup2(output[1], STDERR_FILENO);
            execv(pointers[0], pointers.data());
            _exit(127);
        }
        close(output[1]);
        _output = output[0];
        for (char letter = 0; read(_output, &letter, 1) == 1 && letter != '\n';)
            FirstLine += letter;
    }
    ~ServerProcess()
    {
        End(SIGKILL);
        close(_output);
    }
    ServerProcess(const ServerProcess&) = delete;

    // Sends the signal (0 sends none) and waits. Returns the exit status, or -1 when a signal has ended the process.
    int End(int signal)
    {
        if (const pid_t id = std::exchange(_id, 0); id > 0)
        {
            kill(id, signal);
            waitpid(id, &_status, 0);
        }
        return WIFEXITED(_status) ? WEXITSTATUS(_status) : -1;
    }

    pid_t Id() const { return _id; }
    // What --server takes: "https://127.0.0.1:PORT/#KEY".
    std::string Address() const { return FirstLine.substr(FirstLine.rfind(' ') + 1); }
    int Port() const { return std::stoi(FirstLine.substr(FirstLine.rfind(':') + 1)); }

    std::string FirstLine;

private:
    pid_t _id = 0;
    int _status = 0;
    int _output = -1;
};
