#include "cloud/server/GameProgram.h"

#include <fcntl.h>
#include <filesystem>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <unistd.h>

std::string RunGameProgram(std::vector<std::string> arguments)
{
    const auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "tessarine";
    arguments.insert(arguments.begin(), program);
    std::vector<char*> pointers;
    for (std::string& argument : arguments)
        pointers.push_back(argument.data());
    pointers.push_back(nullptr);

    int output[2];
    if (pipe2(output, O_CLOEXEC) != 0)
        throw std::runtime_error("The server cannot open a pipe to the game's program.");
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, output[1], STDOUT_FILENO);
    pid_t child = 0;
    const int error = posix_spawn(&child, program.c_str(), &actions, nullptr, pointers.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    close(output[1]);
    std::string text;
    char part[16384];
    for (ssize_t count = 0; error == 0 && (count = read(output[0], part, sizeof(part))) > 0;)
        text.append(part, size_t(count));
    close(output[0]);
    if (error != 0)
        throw std::runtime_error("The game's program, which checks values, does not start: " + program.string() + ".");
    int status = 0;
    waitpid(child, &status, 0);
    if (status != 0)
        throw std::runtime_error("Nothing was published.");
    return text;
}
