#include "game/advertising/rewarded/AddVideoButton.h"

Button& AddVideoButton(Node& parent, const Place& place, Phrase phrase, ButtonOptions options)
{
    if (options.Picture.empty())
        options.Picture = "glyphs/video";
    Button& button = AddButton(parent, place, ButtonKind::Violet, std::move(phrase), options);
    button.GetNode().Add<ButtonStateView>();
    return button;
}

RewardVideoButton& AddVideoButton(
    Node& parent, const Place& place, Phrase phrase, RewardedPlacements placement, DialogNotificationScreen screen,
    ButtonOptions options)
{
    const Button& button = AddVideoButton(parent, place, std::move(phrase), std::move(options));
    return button.GetNode().Add<RewardVideoButton>(placement, screen);
}
