#include "app/developer/cheats/CheatPages.h"

#include "game/quests/QuestData.h"
#include "game/quests/QuestsController.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/quests/QuestsRemoteConfig.h"

// The rows of one quest.
class QuestCheatViewBase : public Component
{
public:
    explicit QuestCheatViewBase(QuestsPlayerSettings& settings) : _settings(settings) {}

    virtual void Initialize(std::shared_ptr<QuestData> quest) { _quest = std::move(quest); }
    // Saves the values that the rows show.
    virtual void UpdateState() = 0;

protected:
    virtual std::vector<Graphic*> GetErrorGraphics() const = 0;

    void PlayError() const
    {
        for (Graphic* graphic : GetErrorGraphics())
            PlayErrorAnimation(*graphic);
    }

    const std::string& Id() const { return _quest->QuestId; }

    QuestsPlayerSettings& _settings;
    std::shared_ptr<QuestData> _quest;
};

// For a quest without a progress count. Switching it on makes its reward ready to collect, unless the quest is complete
// already.
class QuestCompleteSetterView : public QuestCheatViewBase
{
public:
    using QuestCheatViewBase::QuestCheatViewBase;

    void Initialize(std::shared_ptr<QuestData> quest) override
    {
        QuestCheatViewBase::Initialize(std::move(quest));
        const bool isComplete = _settings.GetState(Id()) == QuestStateType::Complete;
        _completed = CheatRows(GetNode()).Switch("Done", Id() + " is done", isComplete);
    }

    void UpdateState() override
    {
        const QuestStateType stored = _settings.GetState(Id());
        const QuestStateType wanted = _completed->IsOn() ? QuestStateType::GetReward : QuestStateType::InProgress;
        if (wanted != stored && !(_completed->IsOn() && stored == QuestStateType::Complete))
            _settings.SetState(Id(), wanted, true);
    }

private:
    std::vector<Graphic*> GetErrorGraphics() const override { return {_completed->Find<Image>()}; }

    Ref<Toggle> _completed;
};

class QuestProgressSetterView : public QuestCheatViewBase
{
public:
    using QuestCheatViewBase::QuestCheatViewBase;

    void Initialize(std::shared_ptr<QuestData> quest) override
    {
        QuestCheatViewBase::Initialize(std::move(quest));
        _step = CheatRows(GetNode()).Field("Step", Id() + " step");
        _progress = CheatRows(GetNode()).Field("Progress", Id() + " progress");
        Setup(_settings.GetProgress(Id()), _settings.GetCurrentStep(Id()));
    }

    void UpdateState() override
    {
        // The step is limited, because targets grow with it and must not overflow.
        const auto step = CheatInput::Integer(_step->Text(), {.Min = 0, .Max = 100'000});
        const auto progress = CheatInput::Integer(_progress->Text(), CheatInput::FromZero);
        if (!progress || !step || !_quest->HasStep(*step))
            return PlayError();
        _settings.SetCurrentStep(Id(), *step);
        _settings.SetProgress(Id(), *progress);
        if (_quest->QuestType == QuestType::Additional)
        {
            _settings.UpdateQuestProgressWithSteps(*_quest);
            Setup(*progress, *step);
        }
        else if (_settings.UpdateQuestWithCycleProgress(*_quest))
            Setup(0, *step + 1);
        else
            _settings.SetState(Id(), QuestStateType::InProgress, false);
    }

private:
    std::vector<Graphic*> GetErrorGraphics() const override { return {_step->Find<Image>(), _progress->Find<Image>()}; }

    void Setup(int progress, int step)
    {
        _progress->SetText(std::to_string(progress));
        _step->SetText(std::to_string(step));
    }

    Ref<InputField> _step;
    Ref<InputField> _progress;
};

// What both views of quests share: rows for the quests that are active now, and a button that saves them all.
class QuestSettersView : public CheatsView<QuestsManager, QuestsController, QuestsPlayerSettings, QuestsRemoteConfig>
{
protected:
    QuestsPlayerSettings& Settings() const { return Use<QuestsPlayerSettings>(); }

    void AddSetters(QuestType type)
    {
        _list = Rows().Group("Quests");
        Rows().Action(
            "SetProgress", "Write these values", "Set progress",
            [this]
            {
                for (QuestCheatViewBase* setter : _list->FindAllInSubtree<QuestCheatViewBase>())
                    setter->UpdateState();
            });
        MakeSetters(type);
    }

    void MakeSetters(QuestType type)
    {
        _list->DestroyChildren();
        for (const std::string& id : Settings().GetActiveQuests(type))
        {
            if (!Use<QuestsManager>().HasQuestData(id))
                continue;
            const std::shared_ptr<QuestData>& quest = Use<QuestsManager>().GetQuestData(id);
            Node& rows = CheatRows(*_list).Group(id);
            if (quest->HasProgress)
                rows.Add<QuestProgressSetterView>(Settings()).Initialize(quest);
            else
                rows.Add<QuestCompleteSetterView>(Settings()).Initialize(quest);
        }
    }

private:
    Ref<Node> _list;
};

class DailyQuestsCheatView : public QuestSettersView
{
public:
    void Initialize() override
    {
        for (const auto& [group, quests] : Use<QuestsRemoteConfig>().GetConfigData().DailyQuestsConfig)
        {
            std::vector<std::string> ids;
            for (const BaseQuestConfig& quest : quests)
                ids.push_back(quest.QuestId);
            _groups.emplace_back(Rows().Choice("Group" + std::to_string(_groups.size() + 1), group, ids));
        }
        Rows().Action("SetNextDay", "These are the next day's", "Store", [this] { SetNextDay(); });
        _usesCheated = Rows().Switch(
            "UseCheated", "Use the stored quests", Settings().IsUseCheatedQuests,
            [this](bool isOn) { UseCheated(isOn); });
        Rows().Action("RemoveCheated", "The stored quests", "Remove", [this] { RemoveCheated(); });
        Rows().Action("Update", "Choose today's anew", "Update", [this] { UpdateQuests(); });
        AddSetters(QuestType::Daily);
    }

private:
    void SetNextDay()
    {
        std::vector<std::string> ids;
        for (const auto& group : _groups)
            ids.push_back(group->ChosenText());
        Settings().SetDailyQuestsOnNextDay(ids);
    }

    void UseCheated(bool isOn)
    {
        if (!isOn || Settings().HasCheatedQuestsOnNextDay())
        {
            Settings().IsUseCheatedQuests = isOn;
            return;
        }
        PlayErrorAnimation(*_usesCheated);
        _usesCheated->SetOn(false);
    }

    void RemoveCheated()
    {
        Settings().RemoveCheatedDailyQuestsOnCurrentDay();
        if (Settings().IsUseCheatedQuests)
            _usesCheated->SetOn(false);
    }

    void UpdateQuests()
    {
        Use<QuestsController>().UpdateDailyQuestsCheat();
        MakeSetters(QuestType::Daily);
    }

    std::vector<Ref<Dropdown>> _groups;
    Ref<Toggle> _usesCheated;
};

class CommonQuestsCheatView : public QuestSettersView
{
public:
    void Initialize() override { AddSetters(QuestType::Additional); }
};

void AddQuestsCheats(CheatDialogPage& page)
{
    page.AddView<DailyQuestsCheatView>("Daily quests");
    page.AddView<CommonQuestsCheatView>("Other quests");
}
