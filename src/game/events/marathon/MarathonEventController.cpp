#include "game/events/marathon/MarathonEventController.h"

#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "base/random/Random.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/events/marathon/MarathonEventDialogController.h"
#include "game/events/marathon/MarathonStartDialogController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"

int MarathonEventController::CountSteps(MarathonProgressElementState state) const
{
    return int(std::ranges::count(ElementsModel(), state, &MarathonStepModel::State));
}

int MarathonEventController::MaxScore() const
{
    const Steps steps = ElementsModel();
    return steps.empty() ? 0 : std::ranges::max(steps, {}, &MarathonStepModel::Points).Points;
}

bool MarathonEventController::IsReadyToFinalize() const
{
    return !ElementsModel().empty() && CountSteps(MarathonProgressElementState::Closed) == 0;
}

bool MarathonEventController::AreAllStepsCompleted() const
{
    return IsReadyToFinalize() && !HasReward();
}

void MarathonEventController::Accept()
{
    Mechanics().SetEventAccepted(Type(), true);
    _settings->IsSuspended = false;
    _settings->IsInitialized = true;
}

void MarathonEventController::AddScore(int delta)
{
    if (!IsActive() || !IsInitialized() || delta == 0 || IsFinalized())
        return;
    OnCurrentScoreChanged(delta, CurrentScore());
    _settings->CurrentScore += delta;
    _analytics->TrackEventKnowledgePointCollect(delta);
    UpdateElementsModel();
}

void MarathonEventController::UpdateElementsModel()
{
    Steps steps = ElementsModel();
    bool isChanged = false;
    for (MarathonStepModel& step : steps)
        if (step.State == MarathonProgressElementState::Closed && step.Points <= CurrentScore())
        {
            step.State = MarathonProgressElementState::Opened;
            isChanged = true;
        }
    if (!isChanged)
        return;
    _settings->ProgressModel = steps;
    OnRewardChanged();
}

void MarathonEventController::DeliverRewards()
{
    Steps steps = ElementsModel();
    GoodsMap goods;
    for (size_t i = 0; i < steps.size() && steps[i].State != MarathonProgressElementState::Closed; ++i)
        if (steps[i].State == MarathonProgressElementState::Opened)
        {
            goods[steps[i].Reward] += steps[i].Count;
            steps[i].State = MarathonProgressElementState::Completed;
            _analytics->TrackEventKnowledgeStepComplete(int(i));
        }
    if (goods.IsEmpty())
        return;
    _settings->ProgressModel = steps;
    OnRewardChanged();
    _inventory->DeliverShopGoods(
        goods, BiAnalyticsHelper::BuildIncomeParameters(
                   "knowledge_marathon", CurrencySourceType::Event, CurrencyMonetizationType::Free));
}

float MarathonEventController::CalculateCurrentProgress(float& progressInterval) const
{
    const Steps steps = ElementsModel();
    const int score = CurrentScore();
    progressInterval = steps.size() <= 1 ? 1 : 1.f / float(steps.size() - 1);
    if (steps.size() <= 1 || score <= steps.front().Points)
        return 0;
    for (size_t k = 1; k < steps.size(); ++k)
        if (steps[k].Points > score)
            return progressInterval *
                   (float(k) + float(score - steps[k].Points) / float(steps[k].Points - steps[k - 1].Points));
    return 1;
}

BaseDialogController& MarathonEventController::OpenEventDialog(Callback<> onClosed)
{
    if (IsInitialized())
        return _dialogs->ShowDialog<MarathonEventDialogController>();
    auto& invitation = _dialogs->ShowDialog<MarathonStartDialogController>();
    invitation.SetOnCloseCallback(std::move(onClosed));
    return invitation;
}

bool MarathonEventController::CanExpire() const
{
    return AreAllStepsCompleted() || (_router->CurrentRouterElement() == RouterElementType::MainMenu && IsExpired());
}

void MarathonEventController::Expire()
{
    _settings->IsActive = false;
    if (!IsFinalized())
        FinalizeEvent();
}

void MarathonEventController::OnExpire()
{
    if (CanExpire())
        Expire();
}

void MarathonEventController::OnFinish()
{
    Expire();
    BaseScheduleEventController::OnFinish();
    _settings->HighScoreLast = std::max(HighScore(), _settings->HighScoreLast.Get());
    _settings->ClearEvent();
}

void MarathonEventController::FinalizeEvent()
{
    if (HighScore() < CurrentScore())
        _analytics->TrackEventKnowledgeNewRecord(CurrentScore());
    _settings->HighScore = std::max(_settings->HighScoreLast.Get(), CurrentScore());
    BaseScheduleEventController::FinalizeEvent();
}

void MarathonEventController::OnStart()
{
    BaseScheduleEventController::OnStart();
    Mechanics().SetEventAccepted(Type(), false);
    _settings->SetEventDefaults();
    _settings->ProgressModel = GenerateLocalConfig();
    _settings->IsActive = true;
}

void MarathonEventController::OnRestore()
{
    EnsureElementsModel();
    UpdateElementsModel();
    _settings->IsActive = true;
}

void MarathonEventController::EnsureElementsModel()
{
    if (!ElementsModel().empty())
        return;
    const std::string state = !_settings->HasProgressModelKey()       ? "key_missing"
                              : _settings->IsProgressModelEmptyList() ? "empty_array"
                                                                      : "deserialized_null";
    const Steps steps = GenerateLocalConfig();
    if (!steps.empty())
        _settings->ProgressModel = steps;
    Dbg::LogException(KV_DebugDataHelperException(
        {{"state", state},
         {"recovered", !steps.empty()},
         {"configSteps", int(steps.size())},
         {"score", CurrentScore()},
         {"highScore", HighScore()},
         {"isInitialized", IsInitialized()},
         {"isActive", IsActive()},
         {"isSuspended", IsSuspended()},
         {"isFinalized", IsFinalized()},
         {"eventState", EnumName(State())},
         {"start", FormatValue(StartDate(), "yyyy-MM-ddTHH:mm:ss.fffffff")},
         {"spend", FormatValue(SpendTime(), "")},
         {"active", FormatValue(ActiveDuration(), "")}},
        InvalidState("[Marathon] Progress model is missing on restore")));
}

MarathonEventController::Steps MarathonEventController::GenerateLocalConfig() const
{
    Steps steps;
    for (const auto& [name, step] : _config->GetConfigData().Steps)
    {
        const auto& [reward, amounts] = *(step.Rewards.begin() + _random->Range(0, int(step.Rewards.Count())));
        const int count = amounts.empty() ? 0 : amounts[size_t(_random->Range(0, int(amounts.size())))];
        steps.push_back({MarathonProgressElementState::Closed, reward, count, step.Points});
    }
    return steps;
}
