#include "game/cove/packs/PackLogoArcView.h"

#include "kit/widgets/Shapes.h"

PackLogoArcView& PackLogoArcView::Build(Node& parent, const std::string& icon)
{
    Node& node = parent.AddNode("Pack", Place::Center({84, 84}));
    auto& view = node.Add<PackLogoArcView>();
    view._unlocked = AddImage(node, Place::Fill(), "map/pack").GetNode();
    AddImage(*view._unlocked, Place::Center({60, 60}), icon);
    view._locked = AddImage(node, Place::Fill(), "map/pack-locked").GetNode();
    AddImage(*view._locked, Place::Center({60, 60}), icon, Colors::White.WithAlpha(0.55f));
    AddImage(*view._locked, Place::Center({34, 34}, {28, -28}), "map/lock-mark");
    return view;
}
