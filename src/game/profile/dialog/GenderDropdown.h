#pragma once

#include "engine/drawing/pictures/Image.h"
#include "game/profile/dialog/IProfileViewElement.h"
#include "kit/widgets/forms/ItemsDropdown.h"

class IGendersSource;

// A gender in the open list; the selected one has a background and a tick.
class GenderDropdownView : public DropdownItemView<GenderType>
{
public:
    static GenderDropdownView& Build(Node& parent);

    void SetText(Phrase phrase);
    void OnSelected() override { SetSelected(true); }
    void OnDeselected() override { SetSelected(false); }

private:
    void SetSelected(bool isSelected);

    Ref<Image> _background;
    Ref<Label> _viewText;
    Ref<Node> _mark;
};

class GenderDropdown : public ItemsDropdown<GenderType>, public IProfileViewElement
{
public:
    static GenderDropdown& Build(Node& parent, const Place& place);

    void OnSetup(const UserProfile& userProfile) override;
    void OnReset() override { ItemsDropdown::OnReset(); }

protected:
    DropdownItemView<GenderType>& CreateView(const GenderType& gender, Node& container) override;
    void ResetView(DropdownItemView<GenderType>& view) override { _uiElementsPool->ReturnToPool(view); }
    void OnItemSelected(const GenderType& gender) override { SetLabelText(GetGenderText(gender)); }
    void OnNoItemSelected() override { OnItemSelected(GenderType::Unset); }

private:
    static Phrase GetGenderText(GenderType gender);

    Service<UIElementsPool> _uiElementsPool;
    Service<const IGendersSource> _gendersSource;
};
