#pragma once

#include "base/json/Json.h"
#include "base/objects/Object.h"
#include "base/tasks/Task.h"

#include <functional>
#include <optional>
#include <stdexcept>
#include <string>

struct lua_Debug;
struct lua_State;

// A script that is wrong, or that wanted too much time or memory.
class ScriptError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

class ScriptLimitError : public ScriptError
{
public:
    using ScriptError::ScriptError;
};

// Runs one script that came from outside, where it can do no harm: no files, no other programs, and limits on time and
// memory. What it defines stays for later calls. Scripts see lists counted from 1; docs/scripts.md lists what they
// have.
class LuaEnvironment : public Object
{
public:
    // The seed of the script's random numbers, and how many seconds of work each call may take.
    explicit LuaEnvironment(uint32_t seed, double maxSeconds = 0.5);
    ~LuaEnvironment() override;

    // Runs source text; a ScriptError leaves what was defined before it.
    void Run(const std::string& source);
    // Writes a global of the script; null takes it away.
    void Set(const std::string& name, const Json& value);
    bool HasFunction(const std::string& name);
    // The text that a function without arguments returns; nothing when it is missing or returns nil.
    std::optional<std::string> Call(const std::string& function);

    // What its os.time() answers, in seconds since 1970.
    int64_t UtcSeconds = 0;

    // Frees what the script has dropped, a little every second, as long as this lives.
    Task<> CollectGarbage();

private:
    static void* Allocate(void* self, void* block, size_t oldSize, size_t newSize);
    static void OnInstructions(lua_State* state, lua_Debug*);

    void Protect(const std::function<void(lua_State*)>& function);
    bool IsTimeUp() const;

    double _maxSeconds;
    size_t _memory = 0;
    lua_State* _state = nullptr;
    double _startTime = 0;
    double _startWork = 0;
};
