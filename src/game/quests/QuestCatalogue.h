#pragma once

#include "game/quests/QuestData.h"

class BuildSettings;
class DepthSecretsPlayerSettings;
class GameElements;
class QuestActions;
class SoftLaunchController;

// Creates the quests that the game knows, including what is special about some of them.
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

    // Null for an unknown id.
    std::shared_ptr<QuestData> Build(const std::string& questId) const;
    // Whether the feature that the quest needs is switched off.
    bool IsFeatureOff(const std::string& questId) const;
    // The text key of the quest's description, which can depend on feature gates.
    std::string DescriptionKeyOf(const std::string& questId) const;
    // The link that the quest asks the player to open. Empty for quests without one.
    std::string LinkOf(const std::string& questId) const;

private:
    bool IsDiveOpen() const;

    QuestActions& _actions;
    const SoftLaunchController& _gates;
    const BuildSettings& _settings;
    const GameElements& _elements;
    const DepthSecretsPlayerSettings& _dive;
};
