#pragma once

#include "engine/nodes/Component.h"

#include <string>

class AvatarView;
class Image;
class IUserProfileProvider;
class Label;

// "999", "1.2K", "2.5M": a place in little room.
std::string PlaceText(int place);

// A player in a ranked list: place or medal, portrait, name and score on a card. Lists add what else they show to its
// node, left of the score.
class RankRow : public Component
{
public:
    static constexpr float Height = 124;
    static constexpr float Spacing = 12;
    // What the score and its icon take at the right edge.
    static constexpr float ScoreWidth = 236;
    // Things stand so far above the middle, because of the card's lower edge.
    static constexpr float Lift = 4;

    // The name keeps clear of so much room left of the score.
    static RankRow& Build(Node& parent, float roomForMore = 0, std::string scoreIcon = "icons/trophy");
    void Construct();

    // The first three get a medal.
    void SetPlaceText(int place);
    // The player's own row is golden.
    void SetOwn(bool isPlayer);
    // Whatever it holds, it is shown as typed.
    void SetName(std::string_view name);
    // Shows name and portrait of the player's own profile, also after he has changed them; until the next SetName.
    void FollowProfile();
    void SetScore(int64_t score);
    AvatarView& Avatar() const { return *_avatar; }

private:
    void ShowProfile();

    Ref<Image> _medal;
    Ref<Label> _place;
    Ref<AvatarView> _avatar;
    Ref<Label> _name;
    Ref<Label> _score;
    Service<IUserProfileProvider> _userProfileProvider;
    bool _followsProfile = false;
};
