#pragma once

#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"
#include "engine/input/TouchArea.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/forms/ValidationResult.h"
#include "kit/widgets/pools/UIElementsPool.h"

#include <algorithm>

// The common part of dropdowns for all kinds of items: a line with the current choice, and below it a list that a tap
// opens and closes.
class ItemsDropdownBase : public Component
{
public:
    static constexpr float ItemHeight = 112;

    Event<> Showed;
    Event<> Hidden;
    // Raised when the player taps an item, even the current choice.
    Event<> Selected;

    bool IsShowing() const { return _isShowing; }
    void Show();
    void Hide();

protected:
    // Adds the line and the list to its node, and an overlay to the parent. Call it after everything else in the form
    // was added, so that the overlay covers it.
    void LayOut();
    void SetLabelText(Phrase phrase);

    Ref<Node> _container;
    bool _isHideOnItemSelected = true;

private:
    void ShowOrHide() { _isShowing ? Hide() : Show(); }

    Ref<Label> _labelText;
    bool _isShowing = false;
};

// Covers the screen behind an open list: a tap on it closes the list and reaches nothing else.
class DropdownOverlay : public Component
{
public:
    explicit DropdownOverlay(ItemsDropdownBase& dropdown) : _dropdown(dropdown) {}

    void OnCreate() override;

private:
    void MoveToInteractableTransform();
    void SetParentBack();

    Ref<ItemsDropdownBase> _dropdown;
    Ref<Node> _parent;
    Place _place;
};

// One line of an open list.
template <class T>
class DropdownItemView : public PoolableUIElement, public IPointerClick
{
public:
    // Passes the index of the item.
    Event<int> Clicked;

    void SetupIndex(int index) { _index = index; }
    virtual void Setup(const T& /*value*/) {}
    virtual void OnSelected() = 0;
    virtual void OnDeselected() = 0;

    void OnReset() override { Clicked.Clear(); }
    void OnPointerClick(PointerEvent&) override { Clicked(_index); }

private:
    int _index = 0;
};

// Lets the player choose one of a few items. A derived class creates the views of the items and shows the current
// choice.
template <class T>
class ItemsDropdown : public ItemsDropdownBase, public IValueSource<T>
{
public:
    // Nothing is selected if selectedItem is not one of the items.
    void Setup(std::vector<T> items, const T& selectedItem)
    {
        const auto found = std::find(items.begin(), items.end(), selectedItem);
        const int index = found == items.end() ? -1 : int(found - items.begin());
        SetupAt(std::move(items), index);
    }

    void SetupAt(std::vector<T> items, int selectedItemIndex)
    {
        _dropdownItems = std::move(items);
        SpawnItems();
        ProcessItemAtIndex(selectedItemIndex);
    }

    // Also closes the list and forgets all listeners of OnValueChanged.
    void OnReset()
    {
        if (IsShowing())
            Hide();
        this->OnValueChanged.Clear();
        ClearItems();
        _dropdownItems.clear();
        _selectedIndex = -1;
    }

    T SelectedItem() const { return _selectedIndex < 0 ? T() : _dropdownItems[size_t(_selectedIndex)]; }

protected:
    virtual DropdownItemView<T>& CreateView(const T& item, Node& container) = 0;
    virtual void ResetView(DropdownItemView<T>& view) = 0;
    virtual void OnItemSelected(const T& item) = 0;
    virtual void OnNoItemSelected() = 0;

private:
    void SpawnItems()
    {
        for (const T& item : _dropdownItems)
        {
            DropdownItemView<T>& view = CreateView(item, *_container);
            view.SetupIndex(int(_itemViews.size()));
            view.Setup(item);
            view.OnDeselected();
            view.Clicked.Add(this, &ItemsDropdown::OnItemClicked);
            _itemViews.emplace_back(view);
        }
    }

    void ClearItems()
    {
        for (const auto& view : std::exchange(_itemViews, {}))
            ResetView(*view);
    }

    void ProcessItemAtIndex(int index)
    {
        if (_selectedIndex >= 0)
            _itemViews.at(size_t(_selectedIndex))->OnDeselected();
        _selectedIndex = index;
        if (index < 0)
            return OnNoItemSelected();
        _itemViews.at(size_t(index))->OnSelected();
        OnItemSelected(SelectedItem());
    }

    void OnItemClicked(int index)
    {
        Selected();
        if (index != _selectedIndex)
        {
            ProcessItemAtIndex(index);
            this->OnValueChanged(SelectedItem());
        }
        if (_isHideOnItemSelected)
            Hide();
    }

    std::vector<T> _dropdownItems;
    std::vector<Ref<DropdownItemView<T>>> _itemViews;
    int _selectedIndex = -1;
};
