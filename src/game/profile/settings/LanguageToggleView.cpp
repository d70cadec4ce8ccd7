#include "game/profile/settings/LanguageToggleView.h"

#include "kit/widgets/PressLook.h"

Toggle& LanguageToggleView::AddTo(Node& parent, const Place& place)
{
    Node& node = AddImage(parent, place, "panels/plain").GetNode();
    Label& label = AddLabel(node, Place::Fill(88, 0, 88, 0), Style::RowLabel);
    Image& tick = AddImage(node, Place::Right({56, 56}, 28), "glyphs/check");
    node.Add<LanguageToggleView>(label, tick);
    node.Add<PressLook>(node);
    return node.Add<Toggle>();
}

void LanguageToggleView::SetSelected(bool isSelected)
{
    Find<Image>()->SetColor(isSelected ? Colors::Ocean : Colors::TileWater);
    _name->SetColor(isSelected ? Colors::White : Colors::Ink);
    _tick->GetNode().SetActive(isSelected);
    if (isSelected)
        _sounds->PlaySound(AudioName::ButtonCommon);
}
