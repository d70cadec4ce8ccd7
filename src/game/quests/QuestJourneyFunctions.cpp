#include "game/quests/QuestJourneyFunctions.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"
#include "engine/journeys/JourneyPlayer.h"
#include "game/quests/buttons/GameScreenQuestsButtonView.h"
#include "game/quests/QuestsPlayerSettings.h"

void AddQuestJourneyFunctions(JourneyFunctions& functions)
{
    functions.Add(
        "quest",
        [](QuestsPlayerSettings& quests, std::string id)
        {
            Json quest = Json::Object();
            quest.Set("state", EnumName(quests.GetState(id)));
            quest.Set("step", quests.GetCurrentStep(id));
            quest.Set("progress", quests.GetProgress(id));
            return quest;
        });
    // The ids of the quests offered in a group, such as "Daily" or "Additional".
    functions.Add(
        "quests", [](QuestsPlayerSettings& quests, std::string type)
        { return quests.GetActiveQuests(ParseEnum<QuestType>(type)); });

    functions.AddWayOut("QuestsDialogController/TakeButton");
    functions.AddWayOut([](JourneyPlayer& player, GameScreenQuestsButtonView& button)
                        { return button.IsTutorialShowing() && (player.TryTap("Quests/QuestsButton"), true); });
}
