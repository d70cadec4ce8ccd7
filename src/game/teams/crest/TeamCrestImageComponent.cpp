#include "game/teams/crest/TeamCrestImageComponent.h"

#include "game/teams/crest/TeamsCrestConfig.h"
#include "kit/widgets/Shapes.h"

TeamCrestImageComponent& TeamCrestImageComponent::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Crest", place);
    auto& crest = node.Add<TeamCrestImageComponent>();
    crest._shape = AddImage(node, Place::Fill(), "");
    crest._fill = AddImage(node, Place::Fill(), "");
    crest._icon = AddImage(node, Place::Center(place.SizeDelta * 0.58f), "");
    crest.Setup({});
    return crest;
}

void TeamCrestImageComponent::Setup(const TeamCrestInfo& crest)
{
    _shape->SetPicture(TeamsCrestConfig::GetShapeSprite(crest.ShapeId));
    _shape->SetColor(TeamsCrestConfig::GetShapeColor(crest.ShapeColorId));
    _fill->SetPicture(TeamsCrestConfig::GetFillSprite(crest.FillId));
    _fill->SetMask(TeamsCrestConfig::GetShapeMaskSprite(crest.ShapeId));
    _fill->SetColor(TeamsCrestConfig::GetFillColor(crest.FillColorId));
    _icon->SetPicture(TeamsCrestConfig::GetIconSprite(crest.IconId));
    _icon->SetColor(TeamsCrestConfig::GetIconColor(crest.IconColorId));
    _icon->GetNode().SetPosition({0, GetNode().Size().Y * TeamsCrestConfig::GetIconLift(crest.ShapeId)});
}
