#include "game/teams/crest/OptionSelectComponent.h"

#include "engine/controls/ScrollView.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

#include <cmath>

namespace
{
constexpr float OptionWidth = 128;
}

OptionSelectComponent& OptionSelectComponent::Build(Node& parent, const Place& place, ElementTemplate elementTemplate)
{
    const float height = place.SizeDelta.Y;
    Node& node = parent.AddNode("Options", place);
    auto& list = node.Add<OptionSelectComponent>();
    list._elementTemplate = elementTemplate;

    AddImage(node, Place::Center({5 * OptionWidth + 16, height}), "panels/plain", Colors::Grey);
    Node& viewport = node.AddNode("Viewport", Place::Center({5 * OptionWidth, height}));
    Node& content = viewport.AddNode("Elements", Place::Left({0, height}));
    list._scroll = viewport.Add<ScrollView>(content, ScrollView::Axis::Horizontal, ScrollView::Edge::Clamped);
    list._scroll->SetInertia(false);
    AddImage(node, Place::Center({OptionWidth, height + 8}), "panels/frame");

    list._previous = AddRoundButton(node, Place::Left({88, 88}), "glyphs/back", Colors::Ink);
    list._previous->GetNode().SetName("PreviousButton");
    list._previous->OnClick.Add(&list, [](OptionSelectComponent& self) { self.OnButtonClick(-1); });
    list._next = AddRoundButton(node, Place::Right({88, 88}), "glyphs/forward", Colors::Ink);
    list._next->GetNode().SetName("NextButton");
    list._next->OnClick.Add(&list, [](OptionSelectComponent& self) { self.OnButtonClick(1); });
    return list;
}

void OptionSelectComponent::SetupElements(const std::vector<OptionValue>& items, int selectedIndex)
{
    Node& content = _scroll->Content();
    const Vec2 viewport = _scroll->GetNode().Size();
    // Space at both ends, so that the first and the last option can reach the middle.
    const float border = (viewport.X - OptionWidth) / 2;
    _elementsCount = int(items.size());
    content.SetSize({2 * border + OptionWidth * float(items.size()), viewport.Y});
    for (size_t i = content.Children().size(); i < items.size(); ++i)
        _elementTemplate(
            content.AddNode("Option", Place::Left({OptionWidth, viewport.Y}, border + OptionWidth * float(i))));
    for (size_t i = 0; const auto& element : content.Children())
    {
        element->SetActive(i < items.size());
        if (i < items.size())
            element->Find<IOptionsSelectElementComponent>()->Setup(items[i++]);
    }
    _move.Kill();
    MoveToElementPosition(selectedIndex, true);
    UpdateSelection();
}

void OptionSelectComponent::UpdateView(const OptionLooks& looks)
{
    for (const auto& element : _scroll->Content().Children())
        if (auto* view = element->Find<IOptionsSelectElementComponent>()->View())
            view->UpdateView(looks);
}

Tween OptionSelectComponent::MoveToElementPosition(int index, bool isInstant, float duration)
{
    if (!_move.IsEnded())
        return {};
    const float from = _scroll->NormalizedPosition().X;
    const float target = CalculateElemntStep() * float(index);
    if (isInstant)
    {
        _scroll->SetHorizontalPosition(target);
        return {};
    }
    if (duration < 0)
        duration = ElementSwipeSpeed * std::abs(from - target);
    return _move = Tween::Value(_scroll, from, target, duration, &ScrollView::SetHorizontalPosition);
}

void OptionSelectComponent::OnButtonClick(int offset)
{
    MoveToElementPosition(std::max(0, std::min(_currentSelection + offset, _elementsCount - 1)));
}

void OptionSelectComponent::OnUpdate(float)
{
    UpdateSelection();
    if (_scroll->IsDragging())
        _move.Kill();
    if (std::exchange(_wasDragged, _scroll->IsDragging()) && !_wasDragged)
        OnButtonClick(0);
}

void OptionSelectComponent::UpdateSelection()
{
    // Halfway between two options, the left one is selected.
    const int last = _elementsCount - 1;
    const int selection =
        std::min(last, std::max(0, int(std::ceil(_scroll->NormalizedPosition().X * float(last) - 0.5f))));
    if (selection == _currentSelection)
        return;
    _currentSelection = selection;
    OnSelectionChangedEvent(selection);
    _previous->GetNode().SetActive(selection > 0);
    _next->GetNode().SetActive(selection < last);
}
