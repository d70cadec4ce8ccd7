#include "game/dive/map/marks/DepthSecretsLevelInterceptors.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/level/DepthSecretsStartLevelHandler.h"
#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"

DepthSecretsLevelView* DepthSecretsLevelsCursorInterceptor::FindCurrentLevelView() const
{
    const DepthSecretsLevelModel* level = _progress->TryGetAsLevel();
    return level ? FindVisible(&DepthSecretsLevelView::LevelId, level->Id) : nullptr;
}

void DepthSecretsLevelsCursorInterceptor::SetShown(bool isShown)
{
    _isShown = isShown;
    ShowCursor();
}

void DepthSecretsLevelsCursorInterceptor::UpdateViews()
{
    if (DepthSecretsLevelView* view = FindCurrentLevelView())
        view->ChangeViewState(DepthSecretsLevelViewStateType::Current);
}

void DepthSecretsLevelsCursorInterceptor::OnSpawnIntercepted(DepthSecretsLevelView& view)
{
    if (&view == FindCurrentLevelView())
        ShowCursor();
}

void DepthSecretsLevelsCursorInterceptor::ShowCursor()
{
    constexpr int tutorialCycles = 3;
    Reset();
    DepthSecretsLevelView* view = FindCurrentLevelView();
    if (!view || !_isShown || !IsEnabled())
        return;
    _currentLevelView = *view;
    const float delay = _config->GetConfigData().ScreenConfig.TutorialCursorShowDelay;
    view->Tutorial()
        .ShowTutorial(tutorialCycles, delay)
        .OnComplete(this, &DepthSecretsLevelsCursorInterceptor::ShowCursor);
}

void DepthSecretsLevelsCursorInterceptor::Reset()
{
    if (const auto view = std::exchange(_currentLevelView, {}))
        view->Tutorial().HideTutorialInstant();
}

DepthSecretsStartLevelInterceptor::DepthSecretsStartLevelInterceptor(DepthSecretsEnergyBarView& energy)
    : _energy(energy)
{
}

void DepthSecretsStartLevelInterceptor::OnSpawnIntercepted(DepthSecretsLevelView& view)
{
    view.Clicked.Add(this, &DepthSecretsStartLevelInterceptor::OnClicked);
}

void DepthSecretsStartLevelInterceptor::OnClicked(int levelId)
{
    _analytics->TrackDepthSecretsLevelScreenPlay(levelId);
    if (!_startHandler->SetupOuterEnergyView(*_energy).TryStartLevel(levelId))
        return;
    Sequence()
        .Append(_energy->SynchronizeViewEnergyOnLevelStart())
        .AppendInterval(0.2f)
        .HoldInput(*_input, *this)
        .OnComplete(this, [levelId](DepthSecretsStartLevelInterceptor& self) { self.StartLevel(levelId); });
}

// A restore may have moved the player meanwhile.
void DepthSecretsStartLevelInterceptor::StartLevel(int levelId)
{
    if (!_startHandler->IsLevelCurrent(levelId))
        return;
    _game->OnGameOpening(GameType::Crossword);
    _router->SwitchView(RouterElementType::GameLevel, {_game.Get(), &GameLevelController::StartDepthSecretsGame});
}
