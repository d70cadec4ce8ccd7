#pragma once

#include "engine/journeys/JourneyPlayer.h"

struct lua_State;

// Plays the game by a script and tells what went wrong.
class Journey
{
public:
    // Writes its pictures to the given folder.
    Journey(IJourneyWorld& world, std::filesystem::path script, std::filesystem::path pictures);
    ~Journey();
    Journey(const Journey&) = delete;

    // Plays the script and returns everything that failed, with script and line. What the engine itself finds comes
    // last.
    std::vector<std::string> Play();

private:
    // A player with their world, and the functions that act on both.
    struct Seat
    {
        Seat(std::string name, IJourneyWorld& world, JourneyPlayer* other)
            : Name(std::move(name)),
              World(world),
              Player(world, other)
        {
        }

        const std::string Name;
        std::unique_ptr<IJourneyWorld> OwnedWorld;
        IJourneyWorld& World;
        JourneyPlayer Player;
        // For functions that are called while the game does not run.
        Container Services{"Journey"};
        JourneyFunctions Functions;
    };

    Seat& AddSeat(std::string name, IJourneyWorld& world);
    void Start(const Json& options);
    void ChoosePlayer(const std::string& name, Json options);
    void MakeCurrent(Seat& seat);
    void RemoveOtherPlayers();
    void OpenState();
    // Where the script is now: "shop.lua:12 (from first-day.lua:3)".
    std::string Position() const;
    // Records a failure, together with a picture of what the player sees.
    void Fail(std::string message);

    static int CallFunction(lua_State* state);
    static int OnError(lua_State* state);

    const std::filesystem::path _script;
    const std::filesystem::path _pictures;
    std::vector<std::unique_ptr<Seat>> _seats;
    Seat* _current = nullptr;
    lua_State* _state = nullptr;
    std::vector<std::string> _failures;
};
