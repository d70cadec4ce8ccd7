#include "game/dive/map/DepthSecretsGameProgressController.h"

#include "engine/drawing/text/Label.h"
#include "game/dive/DepthSecretsDialogs.h"
#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizedText.h"

DepthSecretsGameProgressController::DepthSecretsGameProgressController(
    DepthSecretsLevelsScreenScrollController& scroll, DepthSecretsLevelsScreenMovementController& movement,
    DepthSecretsRewardController& rewards, DepthSecretsLevelsCursorInterceptor& levels, Label& depth)
    : _scroll(scroll),
      _movement(movement),
      _rewards(rewards),
      _levels(levels),
      _depth(depth)
{
}

void DepthSecretsGameProgressController::Construct(
    DepthSecretsLocaleChangedHandler& locale, DepthSecretsCheatService& cheats)
{
    const auto replay = [](DepthSecretsGameProgressController& self) { self.UpdateGame(Placing::AtStartOfPack); };
    locale.DataChanged.Add(this, replay);
    cheats.LevelSetCheated.Add(this, replay);
    _initializer->OnInitializedEvent.Add(
        this, [](DepthSecretsGameProgressController& self) { self.UpdateGame(Placing::AtCurrentElement); });
}

void DepthSecretsGameProgressController::UpdateGame(Placing placing)
{
    std::exchange(_playing, CancelSource()).Cancel();
    _collecting.Complete();
    _input->Unlock(*this);
    _placing = placing;
    _isPlayDue = true;
}

void DepthSecretsGameProgressController::OnNavBarActivate()
{
    _isInView = true;
    _isPlayDue = true;
}

// Builds the map whenever it is outdated, but plays the progress only while the player sees the page.
void DepthSecretsGameProgressController::OnLateUpdate()
{
    if (!_initializer->IsInitialized() || GetNode().Size().Y <= 0)
        return;
    if (_placing != Placing::None || _areMarksStale || _builtSize != GetNode().Size())
        Build();
    // The back key is not available while the router changes screens. Wait until that is over.
    if (_isPlayDue && _isInView && _router->IsBackAvailable() &&
        _router->CurrentRouterElement() == RouterElementType::MainMenu)
    {
        _isPlayDue = false;
        PlayProgress();
    }
}

void DepthSecretsGameProgressController::Build()
{
    _collecting.Complete();
    _builtSize = GetNode().Size();
    _areMarksStale = false;
    _scroll->InitializeScrolling();
    const Placing placing = std::exchange(_placing, Placing::None);
    if (placing == Placing::None)
        _movement->MoveToPreviousElementInstant();
    else if (placing == Placing::AtStartOfPack || _progress->IsNoProgress())
        _movement->MoveToInitialElementInstant();
    else if (_progress->IsGameModeCompleted())
        _movement->MoveToCurrentDepthPointInstant();
    else
        _movement->MoveToCurrentElementInstant();
    _scroll->UpdateAllElements();
    SetText(*_depth, _viewModels->Create().GetFormattedCurrentDepth());
}

Task<> DepthSecretsGameProgressController::PlayProgress()
{
    std::exchange(_playing, CancelSource()).Cancel();
    const CancelToken token = _playing.Token();
    _input->Lock(*this);
    co_await _movement->MoveByProgressedElements().Wait(token);

    const bool isRewarded = _rewards->CanAcceptReward();
    if (isRewarded)
    {
        _movement->HideTutorial();
        _collecting = _rewards->CollectReward();
        co_await _collecting.Wait(token);
    }
    while (_rewards->HasUncollectedChest())
    {
        _input->ForceUnlock();
        co_await _rewards->OpenUncollectedChest().With(token);
        _input->Lock(*this);
    }

    const bool isCompleted = _progress->IsGameModeCompleted();
    if (!isCompleted)
        co_await StartNewPack().Wait(token);
    if (isRewarded)
        _input->ForceUnlock();
    else
        _input->Unlock(*this);
    if (isCompleted)
        ShowFinalDialog();
}

Sequence DepthSecretsGameProgressController::StartNewPack()
{
    _levels->UpdateViews();
    _rewards->UpdateViews();
    return _movement->MoveByProgressedElements();
}

void DepthSecretsGameProgressController::ShowFinalDialog()
{
    if (!_settings->IsFinalDialogDue)
        return;
    _settings->IsFinalDialogDue.Delete();
    _dialogs->ShowDialog<DepthSecretsFinalDepthDialogController>().SetupMaxDepth(_progress->GetAsDepthPoint().Depth());
}
