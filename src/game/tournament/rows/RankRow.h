#pragma once

#include "engine/nodes/Component.h"

#include <string>

class AvatarView;
class Image;
class IUserProfileProvider;
class Label;

// A short text for a place, such as "999", "1.2K" or "2.5M".
std::string PlaceText(int place);

// A player in a ranked list: place or medal, portrait, name and score on a card. Lists can add more to its node, left
// of the score.
class RankRow : public Component
{
public:
    static constexpr float Height = 124;
    static constexpr float Spacing = 12;
    // The width that the score and its icon take up at the right edge.
    static constexpr float ScoreWidth = 236;
    // Everything is this far above the middle, to make up for the thick lower edge of the card.
    static constexpr float Lift = 4;

    // roomForMore is the width that the name leaves free, left of the score.
    static RankRow& Build(Node& parent, float roomForMore = 0, std::string scoreIcon = "icons/trophy");
    void Construct();

    // The first three get a medal.
    void SetPlaceText(int place);
    // The player's own row is golden.
    void SetOwn(bool isPlayer);
    // Shows the name as plain text, whatever it contains.
    void SetName(std::string_view name);
    // Shows name and portrait of the player's own profile, and follows its changes until the next SetName.
    void ShowOwnProfile();
    void SetScore(int64_t score);
    AvatarView& Avatar() const { return *_avatar; }

private:
    void OnProfileChanged();

    Ref<Image> _medal;
    Ref<Label> _place;
    Ref<AvatarView> _avatar;
    Ref<Label> _name;
    Ref<Label> _score;
    Service<IUserProfileProvider> _userProfileProvider;
    bool _showsOwnProfile = false;
};
