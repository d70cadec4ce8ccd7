#pragma once

#include "cloud/teams/TeamRecords.h"
#include "game/profile/UserProfile.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Label;
class RankRow;

inline ProfileAvatar PortraitOf(const TeamMember& member)
{
    return {
        member.Avatar.Id, member.Avatar.IsAnonymous, member.Avatar.IsUnlocked, ProfileAvatarTier(member.Avatar.Tier)};
}

// A ranked row with the leader's crown and the number of helps this week.
class TeammatesListElementView : public Component
{
public:
    static TeammatesListElementView& Build(Node& parent);
    void UpdateView(int place, const TeamMember& member, int weeklyHelpAmount, bool isLeader, bool isCurrent);

private:
    Ref<RankRow> _row;
    Ref<Node> _name;
    Ref<Node> _leaderMarks;
    Ref<Label> _helpText;
};

// A member in the list. The leader's own row does not answer a tap.
class TeammatesListElementController : public PoolableUIElement
{
public:
    static TeammatesListElementController& Build(Node& parent);

    void MySetup(
        int place, const TeamMember& member, int weeklyHelpAmount, bool isLeader, bool isCurrent, Callback<> onClick);
    void OnReset() override { _onClick = {}; }

private:
    void OnElementClick() { _onClick(); }

    Ref<TeammatesListElementView> _view;
    Callback<> _onClick;
};
