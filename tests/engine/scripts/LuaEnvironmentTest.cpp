#include "engine/scripts/LuaEnvironment.h"

#include <chrono>
#include <csignal>
#include <gtest/gtest.h>
#include <unistd.h>

TEST(LuaEnvironmentTest, KeepsWhatTheScriptDefines)
{
    LuaEnvironment script(1);
    script.Run("count = 0  function next_id() count = count + 1  return count .. ':' .. coins .. ':' .. #words end");
    EXPECT_THROW(script.Call("next_id"), ScriptError);
    script.Set("coins", 5);
    script.Set("words", Json::Parse(R"(["art","rat"])"));
    EXPECT_EQ(script.Call("next_id"), "2:5:2");
    script.Set("coins", 7);
    EXPECT_EQ(script.Call("next_id"), "3:7:2");
    EXPECT_EQ(script.Call("missing"), std::nullopt);
    script.Run("function none() return nil end  function number() return 12 end  function bad() return {} end");
    EXPECT_EQ(script.Call("none"), std::nullopt);
    EXPECT_EQ(script.Call("number"), "12");
    EXPECT_THROW(script.Call("bad"), ScriptError);
}

TEST(LuaEnvironmentTest, ShowsValuesAsPlainTables)
{
    LuaEnvironment script(1);
    script.Set("meta", Json::Parse(R"({"a":{"nm":3,"share":0.5,"is":true,"none":null},"b":{"nm":4}})"));
    script.Set("list", Json::Parse(R"([3,1,2])"));
    script.Run(R"(
        function test()
            local sum = 0
            for _, level in pairs(meta) do sum = sum + level.nm end
            for i, value in ipairs(list) do sum = sum + i * value end
            table.sort(list)
            return table.concat(list, ";") .. " " .. sum .. " " .. tostring(meta.a.share) .. " " .. math.type(sum)
                .. " " .. ("ä"):len() .. " " .. utf8.len("ä") .. " " .. tostring(meta.a.none)
        end)");
    EXPECT_EQ(script.Call("test"), "1;2;3 18 0.5 integer 2 1 nil");
}

TEST(LuaEnvironmentTest, RepeatsItsRandomNumbers)
{
    const auto draw = [](uint32_t seed)
    {
        LuaEnvironment script(seed);
        script.Run("function f() return math.random(1000000) .. ' ' .. math.random(1000000) end");
        return script.Call("f");
    };
    EXPECT_EQ(draw(5), draw(5));
    EXPECT_NE(draw(5), draw(6));
}

TEST(LuaEnvironmentTest, FindsTextAndTellsTheTimeOfTheGame)
{
    LuaEnvironment script(1);
    script.Run(R"(
        function find() return table.concat({("a,12,b"):find("%d+"), string.find("a.b", ".", 1, true)}, " ") end
        function part() return select(3, ("2026-03-02"):find("^%d+%-(%d+)%-%d+$")) end
        function split()
            local parts = {}
            for part in ("art;rat;tar"):gmatch("[^;]+") do parts[#parts + 1] = part:match("^%a") end
            return table.concat(parts)
        end
        function date() return table.concat({("2026-03-02"):match'(%d+)-(%d+)-(%d+)'}, ".") end
        function count()
            local list, count = {}, 0
            for i = 1, 5000 do list[i] = "word" .. i end
            for word in table.concat(list, ";"):gmatch("[^;]+") do count = count + 1 end
            return count
        end
        function time() return os.time() .. " " .. os.date("!%d.%m.%Y %H:%M") .. " " .. os.date("!%Y", 0) end)");
    script.UtcSeconds = 1'772'445'600;
    EXPECT_EQ(script.Call("find"), "3 2 2");
    EXPECT_EQ(script.Call("part"), "03");
    EXPECT_EQ(script.Call("split"), "art");
    EXPECT_EQ(script.Call("date"), "2026.03.02");
    EXPECT_EQ(script.Call("count"), "5000");
    EXPECT_EQ(script.Call("time"), "1772445600 02.03.2026 10:00 1970");
}

// A busy machine may make the script wait in the middle, which is not the script's fault.
TEST(LuaEnvironmentTest, OnlyItsOwnWorkCounts)
{
    const auto before = std::signal(SIGALRM, [](int) { usleep(500'000); });
    ualarm(1000, 0);
    LuaEnvironment script(1, 0.2);
    EXPECT_NO_THROW(script.Run("for i = 1, 5e6 do end"));
    std::signal(SIGALRM, before);
}

// Scripts come from the network, so each of these must soon end with an ordinary error.
TEST(LuaEnvironmentTest, EndsHostileScripts)
{
    std::string longExpression = "x = x";
    for (int i = 0; i < 100'000; ++i)
        longExpression += " and x";
    const char* const scripts[] = {
        longExpression.c_str(),
        "while true do end",
        "while true do pcall(function() while true do end end) end",
        "local function f() return pcall(f) end f() while true do f() end",
        "local t = {} for i = 1, 1e12 do t[i] = i end",
        "local s = 'x' while true do s = s .. s end",
        "local t = {} while true do t = {t} end",
        "while true do pcall(function() local s = 'x' while true do s = s .. s end end) end",
        "local function f() return f() + 1 end f()",
        "local t = {} for i = 1, 3e4 do t[i] = i end while true do table.sort(t, function(a, b) return a > b end) end",
        "local s = 'a' for i = 1, 18 do s = s .. s end local t = {} for i = 1, 2e4 do t[i] = s end table.sort(t)",
        "local s = 'a' for i = 1, 12 do s = s .. s end s = s .. '%d' local t = {} for i = 1, 200 do t[i] = s end "
        "table.sort(t, string.find)",
        "local t = {} for i = 1, 131073 do t[i * 262143] = i end -- keys that collide once the table has grown",
        "table.unpack({}, 1, 1e8)",
        "local t = {} for i = 62, 0, -1 do t[1 << i] = i end table.insert(t, 1, 1)",
        "local t = {} for i = 62, 0, -1 do t[1 << i] = i end table.remove(t, 1)",
        "error()",
        "error({})",
        "return io.open('x')",
        "os.exit()",
        "require('os')",
        "load('return 1')()",
        "('x'):rep(1e9)",
        "string.rep('x', 1e9)",
        "local s = 'a' for i = 1, 12 do s = s .. s end s:find('a-a-a-a-b')",
        "local s = 'a' for i = 1, 12 do s = s .. s end s:match('a-a-a-a-b', 1, true)",
        "local s = 'a' for i = 1, 12 do s = s .. s end s:gmatch('a-a-a-a-b', 1, true)()",
        "local s = 'a' for i = 1, 18 do s = s .. s end s:find(s:sub(2) .. 'b', 1, true)",
        "('x'):gsub('x', 'y')",
        "setmetatable({}, {})",
        "coroutine.wrap(function() while true do end end)()",
        "\x1bLua broken",
        "this is no script"};
    const auto expectSoonEnd = [](const char* source, double maxSeconds)
    {
        const auto start = std::chrono::steady_clock::now();
        LuaEnvironment script(1, maxSeconds);
        EXPECT_THROW(script.Run(source), ScriptError) << source;
        const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
        EXPECT_LT(time.count(), 5) << source;
    };
    for (const char* source : scripts)
        expectSoonEnd(source, 0.02);
    // This one needs some time to fill the memory first. Then each number of the list costs a search for garbage.
    expectSoonEnd(
        "local list = {} for i = 1, 1000 do list[i] = i % 9 end pcall(function() while true do t = {t} end end) "
        "pcall(table.concat, list) table.concat(list)",
        0.5);
    LuaEnvironment script(1, 0.02);
    EXPECT_THROW(script.Set("big", std::string(20 << 20, 'x')), ScriptError);
    EXPECT_THROW(script.Run("while true do end"), ScriptError);
    script.Run("x = 1");
}
