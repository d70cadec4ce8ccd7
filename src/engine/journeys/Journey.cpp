#include "engine/journeys/Journey.h"

#include "base/log/ExceptionLog.h"
#include "engine/journeys/checks/LeftOvers.h"
#include "engine/journeys/GeneralJourneyFunctions.h"
#include "engine/resources/ResourceFolder.h"
#include "engine/scripts/LuaValues.h"

#include <cstdio>
#include <lua.hpp>

namespace
{
// Functions that are easier to write in Lua.
constexpr const char* Prelude = R"(
function runUntil(condition, seconds)
    seconds = seconds or 10
    for _ = 1, seconds * 60 do
        if condition() then return end
        frame()
    end
    if not condition() then error("this has not happened within " .. seconds .. " seconds", 2) end
end
)";
}

Journey::Journey(IJourneyWorld& world, std::filesystem::path script, std::filesystem::path pictures)
    : _script(std::move(script)),
      _pictures(std::move(pictures))
{
    AddSeat("first", world);
    OpenState();
}

Journey::~Journey()
{
    lua_close(_state);
    RemoveOtherPlayers();
}

Journey::Seat& Journey::AddSeat(std::string name, IJourneyWorld& world)
{
    JourneyPlayer* other = _seats.empty() ? nullptr : &_seats.front()->Player;
    Seat& seat = *_seats.emplace_back(std::make_unique<Seat>(std::move(name), world, other));
    seat.Services.BindInstance(seat.Player);
    AddGeneralJourneyFunctions(seat.Functions, {_script.parent_path(), _pictures});
    seat.Functions.Add("start", [this](Json options) { Start(options); });
    seat.Functions.Add("player", [this](std::string name, Json options) { ChoosePlayer(name, std::move(options)); });
    seat.Functions.Add(
        "check",
        [this](bool condition, std::optional<std::string> message)
        {
            if (!condition)
                Fail(Position() + ": " + message.value_or("this check has failed"));
        });
    world.AddJourneyFunctions(seat.Functions);
    MakeCurrent(seat);
    return seat;
}

void Journey::Start(const Json& options)
{
    RemoveOtherPlayers();
    StartNewPlayer(_current->Player, _current->World, options, {_script.parent_path(), _pictures});
}

void Journey::ChoosePlayer(const std::string& name, Json options)
{
    for (const auto& seat : _seats)
        if (seat->Name == name)
            return MakeCurrent(*seat);

    std::unique_ptr<IJourneyWorld> world = _seats.front()->World.AddPlayer();
    Seat& seat = AddSeat(name, *world);
    seat.OwnedWorld = std::move(world);
    if (!options.IsObject())
        options = Json::Object();
    if (!options.Find("seed"))
        options.Set("seed", int(1000 + _seats.size()));
    StartNewPlayer(seat.Player, seat.World, options, {_script.parent_path(), _pictures});
}

void Journey::MakeCurrent(Seat& seat)
{
    _current = &seat;
    seat.Player.MakeCurrent();
}

void Journey::RemoveOtherPlayers()
{
    MakeCurrent(*_seats.front());
    while (_seats.size() > 1)
        _seats.pop_back();
}

std::vector<std::string> Journey::Play()
{
    ExceptionLog::Clear();
    _failures.clear();
    lua_pushcfunction(_state, &Journey::OnError);
    const bool isRead = luaL_loadfile(_state, _script.c_str()) == LUA_OK;
    if (!isRead || lua_pcall(_state, 0, 0, 1) != LUA_OK)
        Fail(lua_tostring(_state, -1));
    for (const auto& seat : _seats)
    {
        MakeCurrent(*seat);
        const std::string whose = _seats.size() > 1 ? "of " + seat->Name + " " : "";
        if (seat->Player.IsRunning())
            for (const std::string& finding : FindLeftOvers(seat->Player))
                _failures.push_back(_script.filename().string() + ": at the end " + whose + finding);
    }
    for (const std::string& entry : ExceptionLog::Entries())
        _failures.push_back(_script.filename().string() + ": the game has logged " + entry);
    ExceptionLog::Clear();
    return _failures;
}

void Journey::OpenState()
{
    _state = luaL_newstate();
    luaL_openlibs(_state);
    *static_cast<Journey**>(lua_getextraspace(_state)) = this;
    // Scripts can load others from their own folder, from the one above, and from the project's journeys: require
    // "way/player".
    const std::filesystem::path folder = _script.parent_path();
    std::string places;
    for (const std::filesystem::path& place : {folder, folder.parent_path(), ResourceFolder() / "journeys"})
        places += (place / "?.lua;").string();
    lua_getglobal(_state, "package");
    lua_pushstring(_state, places.c_str());
    lua_setfield(_state, -2, "path");
    lua_pop(_state, 1);
    for (const auto& [name, function] : _current->Functions.All())
    {
        lua_pushstring(_state, name.c_str());
        lua_pushcclosure(_state, &Journey::CallFunction, 1);
        lua_setglobal(_state, name.c_str());
    }
    luaL_dostring(_state, Prelude);
}

// An error of the interpreter skips destructors, so it is raised only after all objects are destroyed.
int Journey::CallFunction(lua_State* state)
{
    bool hasFailed = false;
    try
    {
        auto& journey = **static_cast<Journey**>(lua_getextraspace(state));
        Seat& seat = *journey._current;
        // A copy, because "start" ends all players but the first.
        const JourneyFunctions::BoundFunction function =
            seat.Functions.All().at(lua_tostring(state, lua_upvalueindex(1)));
        std::vector<Json> arguments;
        for (int i = 1; i <= lua_gettop(state); ++i)
            arguments.push_back(ReadJson(state, i));
        PushJson(state, function(seat.Player.IsRunning() ? seat.Player.Services() : seat.Services, arguments));
        // A game that has asked to quit ends only here, because the function may still have been using parts of it.
        if (JourneyPlayer& player = journey._current->Player; player.IsRunning() && player.Game().IsQuitRequested())
            player.Quit();
    }
    catch (const std::exception& error)
    {
        hasFailed = true;
        lua_pushstring(state, error.what());
    }
    if (!hasFailed)
        return 1;
    luaL_where(state, 1);
    lua_insert(state, -2);
    lua_concat(state, 2);
    return lua_error(state);
}

int Journey::OnError(lua_State* state)
{
    const auto& journey = **static_cast<Journey**>(lua_getextraspace(state));
    const std::string position = journey.Position();
    const char* message = luaL_tolstring(state, 1, nullptr);
    // The message already names the innermost position.
    const size_t from = position.find(" (from");
    lua_pushstring(state, (message + (from == position.npos ? "" : position.substr(from))).c_str());
    return 1;
}

std::string Journey::Position() const
{
    std::string result;
    lua_Debug call;
    for (int level = 0; lua_getstack(_state, level, &call); ++level)
    {
        lua_getinfo(_state, "Sl", &call);
        if (call.currentline <= 0 || call.source[0] != '@')
            continue;
        const std::string place =
            std::filesystem::path(call.source + 1).filename().string() + ":" + std::to_string(call.currentline);
        result += result.empty() ? place : " (from " + place + ")";
    }
    return result;
}

void Journey::Fail(std::string message)
{
    const std::string folder = _script.parent_path().string() + "/";
    for (size_t at = 0; (at = message.find(folder)) != message.npos;)
        message.erase(at, folder.size());
    _failures.push_back(message);
    if (!_current->Player.IsRunning())
        return;
    // "shop.lua:12: …" becomes "shop-12.png". Lua cuts long paths short, so a piece of the folder may stand before it.
    const size_t line = message.find(".lua:");
    const std::string script = std::filesystem::path(message.substr(0, line)).filename().string();
    const std::string name =
        line == message.npos ? "failure" : script + "-" + std::to_string(std::atoi(&message[line + 5]));
    Guarded("journey", [&] { _current->Player.TakePicture(_pictures / (name + ".png")); });
}
