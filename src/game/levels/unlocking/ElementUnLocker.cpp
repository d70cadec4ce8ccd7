#include "game/levels/unlocking/ElementUnLocker.h"

#include "game/levels/unlocking/UnLockerConfig.h"
#include "game/tutorials/TutorialsController.h"
#include "kit/player/PlayerSettings.h"

void ElementUnLocker::Construct(UnLockerController& controller)
{
    controller.RegisterUnLocker(*this, _updateEvent);
}

void ElementUnLocker::UpdateUnLocker()
{
    if (_elements->IsOpen(Element))
        UnLockGameElement();
    else if (!UpdateState())
        return OnUpdated();
    if (HasNewTutorial())
        UpdateTutorial();
    OnUpdated();
}

bool ElementUnLocker::UpdateState()
{
    const UnLockerConfig* config = _elements->Find(Element);
    if (!config)
        return false;
    if (ShouldOpen(*config))
    {
        _player->IsGameElementUnLock(EnumName(Element)) = true;
        UnLockGameElement();
        return true;
    }
    if (config->LockedShow == UnLockerConfig::Never || _player->TotalLevelId < config->LockedShow)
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
    // Done even if the tip counts as seen, because a restore may have changed that while the tip is still open.
    _view->ResetTutorial();
    _view->ResetElement();
}

bool ElementUnLocker::IsOpen() const
{
    if (_elements->IsOpen(Element))
        return true;
    const UnLockerConfig* config = _elements->Find(Element);
    return config && ShouldOpen(*config);
}

bool ElementUnLocker::ShouldOpen(const UnLockerConfig& config) const
{
    const int level = _player->TotalLevelId;
    return config.OpensAt(level) || AdditionalUnLockCondition(level);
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
    const UnLockerConfig* config = _elements->Find(Element);
    if (!config)
        return;
    _cachedPriority = config->TutorialPriority == -1 ? config->LockedShow : config->TutorialPriority;
    _tutorials->AddTutorial(
        *_tutorialMoment, _cachedPriority, [self = Ref(this)]
        { return self && self->_view->ShowTutorial(Callback<bool>(self.Get(), &ElementUnLocker::OnTutorialConfirm)); },
        _isSingleTutorial);
}

void ElementUnLocker::OnTutorialConfirm(bool needInterruptQueue)
{
    _player->IsGameElementTutorialShown(EnumName(Element)) = true;
    _tutorials->OnTutorialClose(*_tutorialMoment, needInterruptQueue);
}
