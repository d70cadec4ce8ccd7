#include "game/profile/dialog/GenderDropdown.h"

#include "game/profile/GendersSource.h"
#include "kit/widgets/Shapes.h"

GenderDropdownView& GenderDropdownView::Build(Node& parent)
{
    Image& background =
        AddImage(parent, Place::TopRow(ItemsDropdownBase::ItemHeight), "panels/plain", Colors::TileToday);
    Node& node = background.GetNode();
    node.Add<TouchArea>();
    auto& view = node.Add<GenderDropdownView>();
    view._background = background;
    view._viewText = AddLabel(node, Place::Fill(20, 0, 84, 0), Style::RowValue, "", Colors::Ink, AlignX::Left);
    view._mark = AddImage(node, Place::Right({52, 52}, 16), "glyphs/check", Colors::KelpDeep).GetNode();
    return view;
}

void GenderDropdownView::SetText(Phrase phrase)
{
    GetNode().SetName(phrase.Text());
    ::SetText(*_viewText, std::move(phrase));
}

void GenderDropdownView::SetSelected(bool isSelected)
{
    _background->SetAlpha(isSelected ? 1 : 0);
    _mark->SetActive(isSelected);
}

GenderDropdown& GenderDropdown::Build(Node& parent, const Place& place)
{
    auto& dropdown = parent.AddNode("Gender", place).Add<GenderDropdown>();
    dropdown.LayOut();
    return dropdown;
}

void GenderDropdown::OnSetup(const UserProfile& userProfile)
{
    Setup(_gendersSource->GetGenders(), userProfile.Gender);
}

DropdownItemView<GenderType>& GenderDropdown::CreateView(const GenderType& gender, Node& container)
{
    auto& view = _uiElementsPool->GetFromPool<GenderDropdownView>(container);
    view.SetText(GetGenderText(gender));
    return view;
}

Phrase GenderDropdown::GetGenderText(GenderType gender)
{
    switch (gender)
    {
    case GenderType::Male:
        return "Player.Profile.Gender.Male";
    case GenderType::Female:
        return "Player.Profile.Gender.Female";
    case GenderType::Other:
        return "Player.Profile.Gender.Other";
    default:
        return "Player.Profile.Gender.Choice";
    }
}
