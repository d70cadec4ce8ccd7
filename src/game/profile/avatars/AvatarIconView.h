#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/profile/avatars/ProfileAvatarsConfig.h"

// The picture of a portrait on its round background.
class AvatarIconView : public Component
{
public:
    // The icon size for which ProfileAvatarConfigData gives the insets of a picture.
    static constexpr float BaseSize = 112;

    static AvatarIconView& Build(Node& parent, const Place& place);

    void UpdateView(const ProfileAvatarConfigData& entry);
    void ResetView() { _avatarImage->SetPicture(""); }

    Image& BackgroundImage() const { return *_backgroundImage; }
    Image& AvatarImage() const { return *_avatarImage; }

private:
    void UpdateImages(const ProfileAvatarConfigData& entry);
    void UpdateOffsets(const ProfileAvatarConfigData& entry);
    static Vec2 CalculateOffset(Vec2 offset, float currentSize) { return offset * (currentSize / BaseSize); }

    Ref<Image> _backgroundImage;
    Ref<Image> _avatarImage;
};
