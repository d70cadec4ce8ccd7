#pragma once

#include "game/quests/QuestData.h"

class BuildSettings;
class DepthSecretsPlayerSettings;
class GameElements;
class QuestActions;
class SoftLaunchController;

// Makes the quests that the game knows, and tells what is special about some of them.
class QuestCatalogue : public Object
{
public:
    QuestCatalogue(
        QuestActions& actions, const SoftLaunchController& gates, const BuildSettings& settings,
        const GameElements& elements, const DepthSecretsPlayerSettings& dive)
        : _actions(actions),
          _gates(gates),
          _settings(settings),
          _elements(elements),
          _dive(dive)
    {
    }

    // Null for an id that is none of them.
    std::shared_ptr<QuestData> Build(const std::string& questId) const;
    // The feature in which it happens is switched off.
    bool IsOff(const std::string& questId) const;
    // It may change with the gates.
    std::string DescriptionKeyOf(const std::string& questId) const;
    // What a quest asks the player to open; empty for all others.
    std::string LinkOf(const std::string& questId) const;

private:
    bool IsDiveOpen() const;

    QuestActions& _actions;
    const SoftLaunchController& _gates;
    const BuildSettings& _settings;
    const GameElements& _elements;
    const DepthSecretsPlayerSettings& _dive;
};
