#pragma once

#include "engine/journeys/JourneyPlayer.h"

struct lua_State;

// Plays the game by a script and tells what went wrong.
class Journey
{
public:
    // Pictures go to the folder.
    Journey(IJourneyWorld& world, std::filesystem::path script, std::filesystem::path pictures);
    ~Journey();
    Journey(const Journey&) = delete;

    // Everything that failed, with script and line. The engine's own check comes last.
    std::vector<std::string> Play();

private:
    // One player with his world, and the words that act on the two.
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
        // For words that are used while the game does not run.
        Container Services{"Journey"};
        JourneyWords Words;
    };

    Seat& AddSeat(std::string name, IJourneyWorld& world);
    void Start(const Json& options);
    void ChoosePlayer(const std::string& name, Json options);
    void MakePresent(Seat& seat);
    void LeaveFirstAlone();
    void OpenState();
    // Where the script is now: "shop.lua:12 (from first-day.lua:3)".
    std::string Position() const;
    // Notes what is wrong and what the player saw then.
    void Fail(std::string message);

    static int CallWord(lua_State* state);
    static int OnError(lua_State* state);

    const std::filesystem::path _script;
    const std::filesystem::path _pictures;
    std::vector<std::unique_ptr<Seat>> _seats;
    Seat* _present = nullptr;
    lua_State* _state = nullptr;
    std::vector<std::string> _failures;
};
