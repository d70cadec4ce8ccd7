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

// Runs a script from outside in such a way that it can do no harm: without access to files and other programs, and with
// limits on time and memory. What it defines remains for later calls. docs/scripts.md lists what scripts can use. They
// see lists counted from 1.
class LuaEnvironment : public Object
{
public:
    // The seed of the script's random numbers, and how many seconds of work each call may take.
    explicit LuaEnvironment(uint32_t seed, double maxSeconds = 0.5);
    ~LuaEnvironment() override;

    // Runs source text; a ScriptError leaves what was defined before it.
    void Run(const std::string& source);
    // Sets a global of the script; null removes it.
    void Set(const std::string& name, const Json& value);
    bool HasFunction(const std::string& name);
    // Calls a function without arguments and returns its text. No value if the function is missing or returns nil.
    std::optional<std::string> Call(const std::string& function);

    // The result of os.time() in the script, in seconds since 1970.
    int64_t UtcSeconds = 0;

    // Frees unused memory of the script, a little every second, as long as this object exists.
    Task<> KeepCollectingGarbage();

private:
    static void* Allocate(void* self, void* block, size_t oldSize, size_t newSize);
    static void OnInstructions(lua_State* state, lua_Debug*);

    void RunProtected(const std::function<void(lua_State*)>& function);
    bool IsTimeUp();

    double _maxSeconds;
    size_t _memory = 0;
    lua_State* _state = nullptr;
    // Later than the real start if the script has waited for the machine meanwhile.
    double _startTime = 0;
    double _startCpuTime = 0;
};
