#pragma once

#include "base/events/Event.h"
#include "engine/tweens/Tween.h"
#include "game/teams/crest/OptionSelectElements.h"

class Button;
class ScrollView;

// A row of options that scrolls and settles with one of them in its middle: that one is chosen.
class OptionSelectComponent : public Component
{
public:
    // Gives an empty node what an option is made of.
    using ElementTemplate = void (*)(Node& element);
    static OptionSelectComponent& Build(Node& parent, const Place& place, ElementTemplate elementTemplate);

    Event<int> OnSelectionChangedEvent;

    template <class T>
    void Setup(const std::vector<T>& items, int selectedIndex)
    {
        SetupElements({items.begin(), items.end()}, selectedIndex);
    }
    void UpdateView(const OptionLooks& looks);
    int Count() const { return _elementsCount; }

    // Nothing happens while it still moves. Without a duration, the longer way takes longer.
    Tween MoveToElementPosition(int index, bool isInstant = false, float duration = -1);
    void OnButtonClick(int offset);

    void OnUpdate(float) override;
    void OnDisable() override { _move.Kill(); }

private:
    void SetupElements(const std::vector<OptionValue>& items, int selectedIndex);
    // From one option to the next, as a part of the whole way.
    float CalculateElemntStep() const { return _elementsCount > 1 ? 1.f / float(_elementsCount - 1) : 0; }
    void UpdateSelection();

    static constexpr float ElementSwipeSpeed = 0.5f;

    Ref<Button> _previous;
    Ref<Button> _next;
    Ref<ScrollView> _scroll;
    ElementTemplate _elementTemplate = nullptr;
    int _currentSelection = -1;
    int _elementsCount = 0;
    bool _wasDragged = false;
    Tween _move;
};
