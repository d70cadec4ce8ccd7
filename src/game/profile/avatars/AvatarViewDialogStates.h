#pragma once

#include "game/profile/avatars/AvatarIconView.h"

#include <vector>

class Chip;

// How a portrait in the list looks in one state, such as in use or locked.
class AvatarViewDialogState : public Component
{
public:
    // False if the portrait is not in this state; nothing changes then.
    bool Enter(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry);

    virtual void ExitState() = 0;

protected:
    virtual void EnterState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry) = 0;
    virtual bool CanEnter(const ProfileAvatar& avatar) const = 0;
};

// In use: a green ring with a tick.
class AvatarViewDialogStateCurrent : public AvatarViewDialogState
{
public:
    static AvatarViewDialogStateCurrent& Build(Node& frame);

    void ExitState() override { GetNode().SetActive(false); }

protected:
    void EnterState(const ProfileAvatar&, const ProfileAvatarConfigData&) override { GetNode().SetActive(true); }
    bool CanEnter(const ProfileAvatar& avatar) const override { return avatar.IsCurrent; }
};

// Not bought yet: pale on a grey background, with a lock and the price.
class AvatarViewDialogStateLocked : public AvatarViewDialogState
{
public:
    static AvatarViewDialogStateLocked& Build(Node& frame, AvatarIconView& icon);

    // The grey of the same brightness.
    static Color GetColor(Color color) { return color.Grey().WithAlpha(1); }

    void ExitState() override;

protected:
    void EnterState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry) override;
    bool CanEnter(const ProfileAvatar& avatar) const override { return !avatar.IsUnlocked; }

private:
    Ref<AvatarIconView> _icon;
    Ref<Chip> _cost;
};

// Shows the first state that applies to a portrait. If none does, the portrait stays plain.
class AvatarViewDialogStates : public Component
{
public:
    static AvatarViewDialogStates& AddTo(Node& frame, AvatarIconView& icon);

    void UpdateState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry);
    void ResetState();

private:
    void EnterNewState(const ProfileAvatar& avatar, const ProfileAvatarConfigData& entry);

    std::vector<Ref<AvatarViewDialogState>> _states;
    Ref<AvatarViewDialogState> _currentState;
};
