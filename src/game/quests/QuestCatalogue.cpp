#include "game/quests/QuestCatalogue.h"

#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/quests/dialog/QuestActions.h"
#include "game/quests/KnownQuests.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "services/device/BuildSettings.h"

namespace
{
// The feature in which a quest is played.
const std::map<std::string, UnLockElementType> QuestFeatures = {
    {"d03", UnLockElementType::Roulette},
    {"d05", UnLockElementType::Ruvuvovod},
    {"d06", UnLockElementType::DepthSecrets}};

bool IsInstallQuest(const std::string& questId)
{
    const KnownQuest* known = FindKnownQuest(questId);
    return known && known->Type == QuestType::Install;
}

// The settings list our other games: i01 is about the first, all others about the second.
std::string TextOfOtherGame(const std::vector<std::string>& texts, const std::string& questId)
{
    const size_t index = questId == "i01" ? 0 : 1;
    return index < texts.size() ? texts[index] : "";
}
}

std::shared_ptr<QuestData> QuestCatalogue::Build(const std::string& questId) const
{
    const KnownQuest* known = FindKnownQuest(questId);
    if (!known)
        return nullptr;
    const auto quest = std::make_shared<QuestData>();
    quest->QuestId = questId;
    quest->QuestType = known->Type;
    quest->HasProgress = known->IsCounting;
    quest->IsSingle = !quest->HasProgress;
    quest->CanFail = questId == "d05";
    quest->IsRestartable = known->IsRestartable;
    quest->DescriptionKey = DescriptionKeyOf(questId);

    if (questId == "d05")
        quest->UnlockFunc = [this] { return _elements.IsOpen(UnLockElementType::Ruvuvovod); };
    if (questId == "d06")
        quest->UnlockFunc = [this] { return IsDiveOpen(); };
    if (questId == "a01")
        quest->ClickAction = {&_actions, &QuestActions::OnClick_Additional01};
    if (quest->QuestType == QuestType::Install)
        quest->DescriptionParam = TextOfOtherGame(_settings.OtherGameNames, questId);
    if (quest->QuestType == QuestType::Install || questId == "s02")
    {
        const std::string link = LinkOf(questId);
        quest->ClickAction = {&_actions, [link](QuestActions& actions) { actions.OnClick_LinkOpen(link); }};
        // Without a link, nobody could complete the quest.
        quest->UnlockFunc = [link] { return !link.empty(); };
    }
    return quest;
}

bool QuestCatalogue::IsFeatureOff(const std::string& questId) const
{
    const auto feature = QuestFeatures.find(questId);
    return feature != QuestFeatures.end() && _elements.IsOff(feature->second);
}

std::string QuestCatalogue::DescriptionKeyOf(const std::string& questId) const
{
    if (questId == "d03" && !_gates.IsUnlocked(SoftLaunchMechanicType::DailyBonus))
        return _gates.IsUnlocked(SoftLaunchMechanicType::Roulette) ? "Quest.Descrition.d03.Roulette" : "";
    return "Quest.Descrition." + (IsInstallQuest(questId) ? "InstallQuest" : questId);
}

std::string QuestCatalogue::LinkOf(const std::string& questId) const
{
    if (questId == "s02")
        return _settings.InstagramLink;
    return IsInstallQuest(questId) ? TextOfOtherGame(_settings.OtherGameLinks, questId) : "";
}

bool QuestCatalogue::IsDiveOpen() const
{
    return _elements.IsOpen(UnLockElementType::DepthSecrets) && !_dive.CurrentElement.Get().IsLastDepthPoint();
}
