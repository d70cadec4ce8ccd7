#include "game/dive/map/water/DepthSecretsBackgrounds.h"

#include "kit/widgets/Shapes.h"

namespace
{
Color GetColorForTemplate(int templateIndex)
{
    return templateIndex < 0 ? Colors::DiveWater
                             : Colors::DiveBands[size_t(templateIndex) % std::size(Colors::DiveBands)];
}
}

DepthSecretsBackgroundView& DepthSecretsBackgroundView::Build(Node& parent)
{
    Node& node = parent.AddNode("Band", Place::TopRow(0));
    auto& view = node.Add<DepthSecretsBackgroundView>();
    view._back = AddColorRect(node, Place::TopRow(132), Colors::DiveWater);
    // It reaches a little into the band above, so that no seam is seen.
    view._overlay = AddColorRect(node, Place::TopRow(4, -2), Colors::DiveWater);
    view._decor = node.AddNode("Plants", Place::TopRow(0));
    AddImage(*view._decor, Place::Box(-130, 10, 260, 140), "scenes/rock").SetAlpha(0.6f);
    AddImage(*view._decor, Place::Box(40, -96, 100, 214), "scenes/kelp-deep");
    view._coral = AddImage(*view._decor, Place::Box(-4, -4, 108, 112), "");
    view._coral->SetKeepsProportions(true);
    view._band = AddImage(node, Place::Fill(), "map/band-1");
    Image& shafts = AddImage(node, Place::TopRow(900, 200), "scenes/shafts");
    shafts.SetAlpha(0.5f);
    view._lightShafts = shafts.GetNode();
    return view;
}

DepthSecretsBackgroundView& DepthSecretsBackgroundView::Setup(
    const DepthSecretsBackgroundModel& model, Color color, float height)
{
    constexpr std::array corals{"scenes/fan-sun", "scenes/fan-coral", "scenes/tubes"};
    IsFirst = model.DepthPointId == 0;
    GetNode().SetPlace(Place::TopRow(height, -model.ItemTransform.OffsetY()));
    _back->SetColor(model.BackColor);
    _overlay->SetColor(model.BackColor);
    ChangeOverlayImageVisibility(!IsFirst);
    _band->SetPicture(model.DepthPointId % 2 ? "map/band-1" : "map/band-2");
    _band->SetColor(color);
    _coral->SetPicture(corals[size_t(model.DepthPointId) % corals.size()]);
    _decor->SetActive(!IsFirst);
    _decor->SetScale({model.IsLeft ? 1.f : -1.f, 1});
    _lightShafts->SetActive(IsFirst);
    return *this;
}

void DepthSecretsBackgroundView::ChangeOverlayImageVisibility(bool isVisible)
{
    _overlay->GetNode().SetActive(isVisible);
}

void DepthSecretsBackgroundInterceptor::HandleScroll(float position)
{
    for (DepthSecretsBackgroundView* band : VisibleItems)
        if (band->IsFirst)
            band->ChangeOverlayImageVisibility(_wavesHeight < std::abs(position));
}

std::vector<DepthSecretsBackgroundModel> DepthSecretsBackgroundsGenerator::GenerateItems(Vec2)
{
    std::vector<DepthSecretsBackgroundModel> bands;
    Color above = Colors::DiveWater;
    float top = 0;
    for (const DepthSecretsDepthPointModel& point : _config.GetGenerationResult().AllDepthPoints)
    {
        const float y = std::floor(_grid.GetScreenPosition(point.ModelPosition).Y);
        bands.push_back({{ScrollItemTransform::Sized(top, top - y)}, _random.NextBool(), point.Id, above});
        above = GetColorForTemplate(point.TemplateIndex);
        top = y;
    }
    return bands;
}

// The last band reaches the lower edge of the map. It is the darkest, whatever its template.
DepthSecretsBackgroundView& DepthSecretsBackgroundsGenerator::CreateView(
    const DepthSecretsBackgroundModel& model, Node& parent)
{
    const DepthSecretsDataGenerationResult& map = _config.GetGenerationResult();
    const bool isLast = model.DepthPointId + 1 == map.DepthPointsCount();
    const float height = isLast ? parent.Size().Y + model.ItemTransform.OffsetY() : model.ItemTransform.Height;
    const Color color =
        isLast ? Colors::DiveBands[3] : GetColorForTemplate(map.GetById(model.DepthPointId).TemplateIndex);
    return _pool.GetFromPool<DepthSecretsBackgroundView>(parent).Setup(model, color, height);
}

BlackoutScrollController::BlackoutScrollController(Image& shade, float wavesHeight)
    : _shade(shade),
      _wavesHeight(wavesHeight)
{
}

void BlackoutScrollController::HandleScroll(float position)
{
    _shade->SetAlpha(std::abs(position) / _wavesHeight);
}
