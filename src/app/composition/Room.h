#pragma once

#include "base/container/Container.h"
#include "kit/dialogs/DialogsManager.h"

#include <memory>
#include <string_view>
#include <vector>

class JourneyFunctions;
class JourneyWorldPart;
class JourneyWorld;

// A dialog that the pool can build, and that journeys can open by the name of its class.
struct DialogTemplate
{
    std::string_view Name;
    void (*AddTo)(DialogsPool& pool);
    void (*Open)(DialogsManager& dialogs);
};

template <class T>
DialogTemplate DialogOf()
{
    return {
        TypeName<T>(), [](DialogsPool& pool) { pool.AddTemplate<T>(); },
        [](DialogsManager& dialogs) { dialogs.ShowDialog<T>(); }};
}

// Everything that one room adds to the game. Members that it does not need stay empty.
struct Room
{
    // Binds documents, saved data and services that live for the whole run of the game.
    void (*InstallForGame)(Container& game) = nullptr;
    // Adds services, nodes and pooled views to the main scene, which already has its screens, pools and dialogs.
    void (*InstallForScene)(Container& scene, Node& root) = nullptr;
    std::vector<DialogTemplate> Dialogs;
    // Adds the room's functions for journeys.
    void (*AddJourneyFunctions)(JourneyFunctions& functions) = nullptr;
    // Creates the part of the outside world that the room needs in journeys.
    std::unique_ptr<JourneyWorldPart> (*MakeWorldPart)(JourneyWorld& world) = nullptr;
};

// All rooms, in the order in which their services start.
const std::vector<Room>& Rooms();
