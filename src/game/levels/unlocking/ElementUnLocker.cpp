#include "game/levels/unlocking/ElementUnLocker.h"

#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr int Never = -1;

bool IsMechanicOff(const UnLockerConfig& config, const SoftLaunchController& softLaunch)
{
    const auto mechanic =
        config.Softlaunch.empty() ? std::nullopt : FindEnum<SoftLaunchMechanicType>(config.Softlaunch);
    return mechanic && !softLaunch.IsUnlocked(*mechanic);
}
}

void ElementUnLocker::Construct(UnLockerController& controller)
{
    controller.RegisterUnLocker(*this, _updateEvent);
}

void ElementUnLocker::UpdateUnLocker()
{
    if (_player->IsGameElementUnLock(EnumName(Element)) && !IsLockedBySoftlaunch())
        UnLockGameElement();
    else if (!UpdateState())
        return OnUpdated();
    if (HasNewTutorial())
        UpdateTutorial();
    OnUpdated();
}

bool ElementUnLocker::UpdateState()
{
    const UnLockerConfig* config = FindConfig();
    if (!config)
        return false;
    if (IsDue(*config))
    {
        _player->IsGameElementUnLock(EnumName(Element)) = true;
        UnLockGameElement();
        return true;
    }
    if (config->LockedShow == Never || _player->TotalLevelId < config->LockedShow)
    {
        _view->LockBack(config->UnLockedShow);
        return false;
    }
    ShowLockedGameElement(config->UnLockedShow);
    return false;
}

bool ElementUnLocker::UpdateAndCheckIsTutorialActive()
{
    return UpdateState() && HasNewTutorial();
}

void ElementUnLocker::ResetUnLockerTutorial()
{
    if (HasNewTutorial())
    {
        _tutorials->RemoveTutorial(*_tutorialMoment, _cachedPriority);
        _tutorials->OnTutorialClose(*_tutorialMoment, false);
    }
    // A restore may say that a tip which still stands was seen before.
    _view->ResetTutorial();
    _view->ResetElement();
}

bool ElementUnLocker::IsOpen() const
{
    if (_player->IsGameElementUnLock(EnumName(Element)))
        return !IsLockedBySoftlaunch();
    const UnLockerConfig* config = FindConfig();
    return config && IsDue(*config);
}

bool ElementUnLocker::IsDue(const UnLockerConfig& config) const
{
    const int level = _player->TotalLevelId;
    return (config.UnLockedShow != Never && level >= config.UnLockedShow) || AdditionalUnLockCondition(level);
}

bool ElementUnLocker::IsLockedBySoftlaunch() const
{
    const UnLockerConfig* config = _config->Find(Element);
    return config && IsMechanicOff(*config, *_softLaunch);
}

const UnLockerConfig* ElementUnLocker::FindConfig() const
{
    const UnLockerConfig* config = _config->Find(Element);
    return config && !IsMechanicOff(*config, *_softLaunch) ? config : nullptr;
}

bool ElementUnLocker::HasNewTutorial() const
{
    return _tutorialMoment && !IsElementTutorialShown();
}

void ElementUnLocker::UnLockGameElement()
{
    GetNode().SetActive(true);
    _view->Unlock();
}

void ElementUnLocker::ShowLockedGameElement(int unLockLevelId)
{
    GetNode().SetActive(true);
    _view->ShowLocked(unLockLevelId);
}

void ElementUnLocker::UpdateTutorial()
{
    const UnLockerConfig* config = FindConfig();
    if (!config)
        return;
    _cachedPriority = config->TutorialPriority == -1 ? config->LockedShow : config->TutorialPriority;
    _tipsBefore = _tutorials->CountShown(*_tutorialMoment);
    _tutorials->AddTutorial(
        *_tutorialMoment, _cachedPriority, [self = Ref(this)] { return self && self->ShowTutorial(); },
        _isSingleTutorial);
}

bool ElementUnLocker::ShowTutorial()
{
    // A level begins with one tip; this one is queued again with the next level. As a single tutorial it would stay in
    // the queue, and bar the way back to the cove.
    if (_tutorialMoment == ShowTutorialEventType::OnStartLevel &&
        _tutorials->CountShown(*_tutorialMoment) > _tipsBefore)
        return false;
    return _view->ShowTutorial(Callback<bool>(this, &ElementUnLocker::OnTutorialConfirm));
}

void ElementUnLocker::OnTutorialConfirm(bool needInterruptQueue)
{
    _player->IsGameElementTutorialShown(EnumName(Element)) = true;
    _tutorials->OnTutorialClose(*_tutorialMoment, needInterruptQueue);
}
