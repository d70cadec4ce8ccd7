#include "kit/widgets/forms/ItemsDropdown.h"

#include "engine/controls/ClickArea.h"
#include "engine/layout/LineGroup.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/Shapes.h"

void ItemsDropdownBase::LayOut()
{
    Node& node = GetNode();
    Node& line = AddImage(node, Place::Fill(), "panels/field").GetNode();
    _labelText = AddLabel(line, Place::Fill(36, 0, 92, 0), Style::RowValue, "", Colors::Ink, AlignX::Left);
    AddImage(line, Place::Right({48, 48}, 28), "glyphs/down", Colors::InkSoft);
    node.Add<Button>().OnClick.Add(this, &ItemsDropdownBase::ShowOrHide);
    node.Add<ButtonAudioController>(AudioName::ButtonCommon);

    Node& list = AddImage(node, Place::TopRow(0, node.Size().Y + 8), "panels/field").GetNode();
    list.SetName("List");
    // The list must cover everything below it in the dialog.
    list.SetLayer(Layer::Reward);
    list.Add<ClickArea>();
    list.Add<VerticalGroup>(
        LineSettings{.Margins = {16, 16, 16, 16}, .Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    list.SetActive(false);
    _container = list;

    Node& overlay = node.Parent()->AddNode("DropdownOverlay", Place::WholeScreen());
    overlay.Add<ClickArea>().OnClick.Add(this, &ItemsDropdownBase::Hide);
    overlay.Add<DropdownOverlay>(*this);
    overlay.SetActive(false);
}

void ItemsDropdownBase::SetLabelText(Phrase phrase)
{
    SetText(*_labelText, std::move(phrase));
}

void ItemsDropdownBase::Show()
{
    _isShowing = true;
    _container->SetActive(true);
    Showed();
}

void ItemsDropdownBase::Hide()
{
    _isShowing = false;
    _container->SetActive(false);
    Hidden();
}

void DropdownOverlay::OnCreate()
{
    _parent = _dropdown->GetNode().Parent();
    _place = _dropdown->GetNode().GetPlace();
    _dropdown->Showed.Add(this, &DropdownOverlay::MoveToInteractableTransform);
    _dropdown->Selected.Add(this, &DropdownOverlay::SetParentBack);
    _dropdown->Hidden.Add(this, &DropdownOverlay::SetParentBack);
}

void DropdownOverlay::MoveToInteractableTransform()
{
    GetNode().SetActive(true);
    _dropdown->GetNode().SetParent(GetNode(), Node::Keep::ScreenPlace);
}

void DropdownOverlay::SetParentBack()
{
    _dropdown->GetNode().SetParent(*_parent);
    _dropdown->GetNode().SetPlace(_place);
    GetNode().SetActive(false);
}
