#include "engine/scripts/LuaEnvironment.h"

#include "engine/frame/Wait.h"
#include "engine/scripts/LuaValues.h"

#include <cstdlib>
#include <cstring>
#include <ctime>
#include <lua.hpp>

// An error of the interpreter jumps out of the function without running destructors. So whatever runs inside
// RunProtected keeps no object with a destructor on its stack while it talks to the interpreter.
namespace
{
constexpr size_t MaxMemory = 16 << 20;
// A text of this size, or a table of 16,000 keys. When a table grows, all its entries move within one instruction,
// where no time limit applies. With keys that are chosen to collide, that took 20 seconds in a larger table.
constexpr size_t MaxBlock = 512 << 10;
constexpr int InstructionsBetweenTimeChecks = 10;

// What scripts may use, as listed in docs/scripts.md. Metatables and functions that replace or repeat text are missing
// on purpose: each could run endlessly inside a single instruction, where no limit applies.
constexpr const char* BaseFunctions[] = {"assert", "error",  "ipairs", "next",   "pairs",    "pcall",    "rawequal",
                                         "rawget", "rawlen", "rawset", "select", "tonumber", "tostring", "type"};
constexpr const char* StringFunctions[] = {"byte",  "char",  "find",    "format", "gmatch", "len",
                                           "lower", "match", "reverse", "sub",    "upper"};
constexpr const char* TimeFunctions[] = {"date", "time"};
constexpr const char* TableFunctions[] = {"concat", "insert", "pack", "remove", "sort", "unpack"};
// Functions that move all items after a position.
constexpr const char* MovingFunctions[] = {"insert", "remove"};

double Seconds(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

// Copies these functions from the table on top of the stack to the one below it, then removes the upper table.
template <size_t Count>
void Allow(lua_State* state, const char* const (&names)[Count])
{
    for (const char* name : names)
    {
        lua_getfield(state, -1, name);
        lua_setfield(state, -3, name);
    }
    lua_pop(state, 1);
}

// A table with a few keys far apart can claim to be longer than any list: moving its items would never end.
int CallWithRealList(lua_State* state)
{
    if (lua_rawlen(state, 1) > MaxMemory / sizeof(lua_Number))
        luaL_error(state, "a list that cannot be so long");
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_insert(state, 1);
    lua_call(state, lua_gettop(state) - 1, LUA_MULTRET);
    return lua_gettop(state);
}

// Refuses a search that could take too long: a repetition in a pattern may end at each later position of the text, and
// what follows is tried again from there. After a repetition at the end of the pattern, nothing is left to try.
int FindInShortTime(lua_State* state)
{
    constexpr double maxSteps = 3e7;
    size_t textLength = 0;
    size_t patternLength = 0;
    luaL_checklstring(state, 1, &textLength);
    const char* bytes = luaL_checklstring(state, 2, &patternLength);
    const std::string_view pattern(bytes, patternLength);
    const size_t last = pattern.find_last_not_of(')');
    double steps = double(patternLength) * double(textLength + 1);
    double repetitions = 0;
    const bool isPlain = lua_toboolean(state, 4) != 0;
    for (size_t i = 0; !isPlain && i < patternLength; ++i)
    {
        const bool isEscaped = pattern[i] == '%' && ++i < patternLength;
        if (!std::strchr(isEscaped ? "b123456789" : "*+-?", bytes[i]) || (i == last && !isEscaped))
            continue;
        ++repetitions;
        steps *= (double(textLength + 1) + repetitions) / (repetitions + 1);
    }
    if (steps > maxSteps)
        luaL_error(state, "a search that could take too long");
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_insert(state, 1);
    lua_call(state, lua_gettop(state) - 1, LUA_MULTRET);
    return lua_gettop(state);
}

// Drops the fourth argument: only "find" can be told to treat the pattern as plain text.
int MatchInShortTime(lua_State* state)
{
    lua_settop(state, 3);
    return FindInShortTime(state);
}

// Compares as "sort" does by itself, or with the script's function. Either could take hours: with long texts, or with a
// function such as string.find, which runs no instructions. Here the time limit can end it.
int IsLessInShortTime(lua_State* state)
{
    lua_gethook(state)(state, nullptr);
    if (lua_isnil(state, lua_upvalueindex(1)))
    {
        lua_pushboolean(state, lua_compare(state, 1, 2, LUA_OPLT));
        return 1;
    }
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_insert(state, 1);
    lua_call(state, 2, 1);
    return 1;
}

int SortInShortTime(lua_State* state)
{
    lua_settop(state, 2);
    lua_pushcclosure(state, &IsLessInShortTime, 1);
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_insert(state, 1);
    lua_call(state, 2, 0);
    return 0;
}

int64_t CurrentTime(lua_State* state)
{
    return (*static_cast<LuaEnvironment**>(lua_getextraspace(state)))->UtcSeconds;
}

// The current time of the game, or the time that a table describes.
int OsTime(lua_State* state)
{
    if (lua_isnoneornil(state, 1))
    {
        lua_pushinteger(state, CurrentTime(state));
        return 1;
    }
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_pushvalue(state, 1);
    lua_call(state, 1, 1);
    return 1;
}

int OsDate(lua_State* state)
{
    lua_settop(state, 2);
    lua_pushvalue(state, lua_upvalueindex(1));
    lua_insert(state, 1);
    if (lua_isnil(state, 3))
    {
        lua_pushinteger(state, CurrentTime(state));
        lua_replace(state, 3);
    }
    lua_call(state, 2, 1);
    return 1;
}

// Replaces a function in the table on top of the stack with a wrapper, which gets the original as its upvalue.
void Wrap(lua_State* state, const char* name, lua_CFunction function)
{
    lua_getfield(state, -1, name);
    lua_pushcclosure(state, function, 1);
    lua_setfield(state, -2, name);
}

// Pushes a table with the globals that are common to all scripts.
void PushGlobals(lua_State* state, uint32_t seed)
{
    lua_newtable(state);
    luaL_requiref(state, "_G", luaopen_base, 0);
    Allow(state, BaseFunctions);

    luaL_requiref(state, "math", luaopen_math, 0);
    lua_getfield(state, -1, "randomseed");
    lua_pushinteger(state, seed);
    lua_call(state, 1, 0);
    lua_setfield(state, -2, "math");
    luaL_requiref(state, "utf8", luaopen_utf8, 0);
    lua_setfield(state, -2, "utf8");

    lua_newtable(state);
    luaL_requiref(state, "table", luaopen_table, 0);
    Allow(state, TableFunctions);
    for (const char* name : MovingFunctions)
        Wrap(state, name, &CallWithRealList);
    Wrap(state, "sort", &SortInShortTime);
    lua_setfield(state, -2, "table");

    lua_newtable(state);
    luaL_requiref(state, "os", luaopen_os, 0);
    Allow(state, TimeFunctions);
    Wrap(state, "time", &OsTime);
    Wrap(state, "date", &OsDate);
    lua_setfield(state, -2, "os");

    lua_newtable(state);
    luaL_requiref(state, "string", luaopen_string, 0);
    Allow(state, StringFunctions);
    Wrap(state, "find", &FindInShortTime);
    Wrap(state, "match", &MatchInShortTime);
    Wrap(state, "gmatch", &MatchInShortTime);
    // Texts have methods, too: text:upper().
    lua_pushliteral(state, "");
    lua_getmetatable(state, -1);
    lua_pushvalue(state, -3);
    lua_setfield(state, -2, "__index");
    lua_pop(state, 2);
    lua_setfield(state, -2, "string");
}

// The registry holds the script's own globals under this key.
const char ScriptGlobals = 0;
}

LuaEnvironment::LuaEnvironment(uint32_t seed, double maxSeconds)
    : _maxSeconds(maxSeconds),
      _state(lua_newstate(&LuaEnvironment::Allocate, this))
{
    if (!_state)
        throw ScriptError("no memory for scripts");
    *static_cast<LuaEnvironment**>(lua_getextraspace(_state)) = this;
    RunProtected(
        [seed](lua_State* state)
        {
            lua_newtable(state);
            lua_newtable(state);
            PushGlobals(state, seed);
            lua_setfield(state, -2, "__index");
            lua_setmetatable(state, -2);
            lua_rawsetp(state, LUA_REGISTRYINDEX, &ScriptGlobals);
        });
}

LuaEnvironment::~LuaEnvironment()
{
    Retire();
    lua_close(_state);
}

void* LuaEnvironment::Allocate(void* self, void* block, size_t oldSize, size_t newSize)
{
    auto& environment = *static_cast<LuaEnvironment*>(self);
    const size_t size = block ? oldSize : 0;
    const size_t memory = environment._memory + newSize - size;
    // When memory is full, each new text first costs a search for garbage. A single call of table.concat makes
    // thousands of them, so the time is checked here as well.
    if (newSize > size &&
        (newSize > MaxBlock || memory > MaxMemory || (memory > MaxMemory / 2 && environment.IsTimeUp())))
        return nullptr;
    void* result = nullptr;
    if (newSize == 0)
        std::free(block);
    else if (result = std::realloc(block, newSize); !result)
        return nullptr;
    environment._memory = memory;
    return result;
}

bool LuaEnvironment::IsTimeUp()
{
    const double now = Seconds(CLOCK_MONOTONIC);
    if (now - _startTime <= _maxSeconds)
        return false;
    // The clock of the thread counts only the script's own work, but is slow to read. If the machine was busy or asleep,
    // it is not read again before the work that is left can be done. Otherwise, reading it would use up that time.
    const double work = Seconds(CLOCK_THREAD_CPUTIME_ID) - _startCpuTime;
    _startTime = now - work;
    return work > _maxSeconds;
}

void LuaEnvironment::OnInstructions(lua_State* state, lua_Debug*)
{
    if (!(*static_cast<LuaEnvironment**>(lua_getextraspace(state)))->IsTimeUp())
        return;
    // From now on, fails at every instruction. Otherwise, a loop around pcall could go on after catching the error.
    lua_sethook(state, &LuaEnvironment::OnInstructions, LUA_MASKCOUNT, 1);
    luaL_error(state, "no time left");
}

void LuaEnvironment::RunProtected(const std::function<void(lua_State*)>& function)
{
    _startTime = Seconds(CLOCK_MONOTONIC);
    _startCpuTime = Seconds(CLOCK_THREAD_CPUTIME_ID);
    lua_sethook(_state, &LuaEnvironment::OnInstructions, LUA_MASKCOUNT, InstructionsBetweenTimeChecks);
    lua_settop(_state, 0);
    lua_pushcfunction(
        _state,
        [](lua_State* state)
        {
            const auto* inside = static_cast<const std::function<void(lua_State*)>*>(lua_touserdata(state, 1));
            (*inside)(state);
            return 0;
        });
    lua_pushlightuserdata(_state, const_cast<std::function<void(lua_State*)>*>(&function));
    const int status = lua_pcall(_state, 1, 0, 0);
    if (status == LUA_OK)
        return;
    const bool isText = lua_type(_state, -1) == LUA_TSTRING;
    const std::string message = isText ? lua_tostring(_state, -1) : "an error without a text";
    lua_settop(_state, 0);
    // A script that is out of time gets no more memory either, but time is what it lacked first.
    if (IsTimeUp())
        throw ScriptLimitError("the script took too long");
    if (status == LUA_ERRMEM)
        throw ScriptLimitError(message);
    throw ScriptError(message);
}

void LuaEnvironment::Run(const std::string& source)
{
    // The interpreter runs no instructions while it reads, and a long expression can take it hours. So it gets the text
    // in small parts, and the time is checked before each.
    const auto readPart = [](lua_State* state, void* left, size_t* size) -> const char*
    {
        OnInstructions(state, nullptr);
        auto& text = *static_cast<std::string_view*>(left);
        const char* part = text.data();
        *size = std::min<size_t>(text.size(), 256);
        text.remove_prefix(*size);
        return part;
    };
    std::string_view left = source;
    RunProtected(
        [&](lua_State* state)
        {
            // Text only: a broken compiled script can crash the interpreter.
            if (lua_load(state, readPart, &left, "=script", "t") != LUA_OK)
                lua_error(state);
            lua_rawgetp(state, LUA_REGISTRYINDEX, &ScriptGlobals);
            lua_setupvalue(state, -2, 1);
            lua_call(state, 0, 0);
        });
}

void LuaEnvironment::Set(const std::string& name, const Json& value)
{
    RunProtected(
        [&](lua_State* state)
        {
            lua_rawgetp(state, LUA_REGISTRYINDEX, &ScriptGlobals);
            lua_pushlstring(state, name.data(), name.size());
            PushJson(state, value);
            lua_rawset(state, -3);
        });
}

bool LuaEnvironment::HasFunction(const std::string& name)
{
    bool isThere = false;
    RunProtected(
        [&](lua_State* state)
        {
            lua_rawgetp(state, LUA_REGISTRYINDEX, &ScriptGlobals);
            lua_pushlstring(state, name.data(), name.size());
            isThere = lua_rawget(state, -2) == LUA_TFUNCTION;
        });
    return isThere;
}

std::optional<std::string> LuaEnvironment::Call(const std::string& function)
{
    std::optional<std::string> result;
    RunProtected(
        [&](lua_State* state)
        {
            lua_rawgetp(state, LUA_REGISTRYINDEX, &ScriptGlobals);
            lua_pushlstring(state, function.data(), function.size());
            if (lua_rawget(state, -2) == LUA_TNIL)
                return;
            lua_call(state, 0, 1);
            if (lua_isnil(state, -1))
                return;
            size_t length = 0;
            const char* text = lua_tolstring(state, -1, &length);
            if (!text)
                luaL_error(state, "the function returned no text");
            result.emplace(text, length);
        });
    return result;
}

Task<> LuaEnvironment::KeepCollectingGarbage()
{
    while (true)
    {
        co_await Wait::RealSeconds(1);
        lua_gc(_state, LUA_GCSTEP, 0);
    }
}
