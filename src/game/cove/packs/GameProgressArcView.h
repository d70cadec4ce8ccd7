#pragma once

#include "engine/input/PointerEvent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class ArcView;
class AvatarView;
class Chip;
class IAvatarsService;
class IUserProfileProvider;
class LocalizationUtils;
class PackLogoArcView;
class PacksConfig;
class PlayerSettings;
struct AvatarChangedEventArgs;

// The way through the packs, an arc over the hill of the main menu, with the player's portrait where he stands. It
// turns under the finger, to look at what lies behind and ahead.
//
// Angles are degrees from the left end of the arc, over its top at 90, to its right end at 180.
class GameProgressArcView : public Component, public IDrag, public INavBarStartListener, public INavBarActivateListener
{
public:
    // The way itself is drawn on the ground, so that it is kept with its picture.
    static GameProgressArcView& Build(Node& parent, Node& ground);
    void Construct(IAvatarsService& avatars);

    void OnNavBarStart() override;
    // Brings the player to the top.
    void OnNavBarActivate() override;
    void OnDrag(PointerEvent& event) override;

    // How far the arc is turned: the first pack starts at this angle on the other side of 0.
    float AngleOffset() const { return _angleOffset; }
    // Where the player is on an arc that is not turned.
    float GetPlayerProgressAngle() const;

private:
    void OnAvatarChanged(const AvatarChangedEventArgs& change);
    void UpdatePlayerProgress();
    void UpdatePackLogoViews();
    void UpdateArcView();
    void UpdatePlayerAvatarView();

    Service<PlayerSettings> _player;
    Service<const PacksConfig> _packs;
    Service<IUserProfileProvider> _profile;
    Service<const LocalizationUtils> _texts;
    Ref<Node> _picture;
    Ref<ArcView> _edge;
    Ref<ArcView> _ground;
    Ref<ArcView> _way;
    Ref<AvatarView> _avatar;
    Ref<Chip> _infinityLevels;
    std::vector<Ref<PackLogoArcView>> _packLogoViews;
    float _angleOffset = 0;
};
