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

// The path through the packs, an arc over the hill of the main menu, with the portrait at the player's place. Dragging
// turns the arc, to look at what lies behind and ahead.
//
// Angles are in degrees, from 0 at the left end of the arc over 90 at the top to 180 at the right end.
class GameProgressArcView : public Component, public IDrag, public INavBarStartListener, public INavBarActivateListener
{
public:
    // The path is drawn as a child of hill, and so becomes part of its cached picture.
    static GameProgressArcView& Build(Node& parent, Node& hill);
    void Construct(IAvatarsService& avatars);

    void OnNavBarStart() override;
    // Turns the arc so that the player is at the top.
    void OnNavBarActivate() override;
    void OnDrag(PointerEvent& event) override;

    // How far the arc is turned: the first pack starts at minus this angle.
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
    Ref<ArcView> _band;
    Ref<ArcView> _path;
    Ref<AvatarView> _avatar;
    Ref<Chip> _infinityLevels;
    std::vector<Ref<PackLogoArcView>> _packLogoViews;
    float _angleOffset = 0;
};
