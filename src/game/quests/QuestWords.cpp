#include "game/quests/QuestWords.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyPlayer.h"
#include "engine/journeys/JourneyWords.h"
#include "game/quests/buttons/GameScreenQuestsButtonView.h"
#include "game/quests/QuestsPlayerSettings.h"

void AddQuestWords(JourneyWords& words)
{
    words.Add(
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
    words.Add(
        "quests", [](QuestsPlayerSettings& quests, std::string type)
        { return quests.GetActiveQuests(ParseEnum<QuestType>(type)); });

    words.AddWayOut("QuestsDialogController/TakeButton");
    words.AddWayOut([](JourneyPlayer& player, GameScreenQuestsButtonView& button)
                    { return button.IsTutorialShowing() && (player.TryTap("Quests/QuestsButton"), true); });
}
