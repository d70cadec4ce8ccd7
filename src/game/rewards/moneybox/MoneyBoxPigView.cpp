#include "game/rewards/moneybox/MoneyBoxPigView.h"

#include "game/rewards/moneybox/MoneyBoxViewConfigs.h"
#include "kit/widgets/Shapes.h"

namespace
{
void SetPigLayer(Image& image, const MoneyBoxPigLayer& layer, bool isShown)
{
    constexpr Vec2 canvas = MoneyBoxSpritesConfig::CanvasSize;
    const Vec2 share{1 / canvas.X, 1 / canvas.Y};
    image.SetPicture(layer.Sprite);
    image.GetNode().SetPlace(Place::Stretch(layer.Position * share, (layer.Position + layer.Size) * share));
    image.GetNode().SetActive(isShown);
}
}

MoneyBoxPigView& MoneyBoxPigView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("Puffer", place);
    auto& view = root.Add<MoneyBoxPigView>();
    view._standImage = AddImage(root, Place::Fill(), "");
    view._standDecorationImage = AddImage(root, Place::Fill(), "");
    view._pigImage = AddImage(root, Place::Fill(), "");
    view._decorationImage = AddImage(root, Place::Fill(), "");
    return view;
}

void MoneyBoxPigView::Setup(const std::string& id, bool isDecorationEnabled, bool isStandEnabled)
{
    const MoneyBoxPigLayers& layers = MoneyBoxSpritesConfig::GetPigLayers(id);
    SetPigLayer(*_standImage, MoneyBoxSpritesConfig::Stand, isStandEnabled);
    SetPigLayer(*_standDecorationImage, layers.StandDecoration, isStandEnabled);
    SetPigLayer(*_pigImage, layers.Pig, true);
    SetPigLayer(*_decorationImage, layers.Decoration, isDecorationEnabled);
}
