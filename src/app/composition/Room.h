#pragma once

#include "base/container/Container.h"
#include "kit/dialogs/DialogsManager.h"

#include <memory>
#include <string_view>
#include <vector>

class JourneyWords;
class PlayedPart;
class PlayedWorld;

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

// All that one room adds to the game. It names only what it has.
struct Room
{
    // Documents, saved data and services for the whole run of the game.
    void (*ForGame)(Container& game) = nullptr;
    // Services, nodes and pooled things of the main scene. Screens, pools and the layer of dialogs are there already.
    void (*ForScene)(Container& scene, Node& root) = nullptr;
    std::vector<DialogTemplate> Dialogs;
    // Its words for journeys.
    void (*AddWords)(JourneyWords& words) = nullptr;
    // What it needs of the world outside in journeys.
    std::unique_ptr<PlayedPart> (*Played)(PlayedWorld& world) = nullptr;
};

// In the order in which their services start.
const std::vector<Room>& Rooms();
