#pragma once

#include "base/events/Event.h"
#include "engine/tweens/Tween.h"
#include "game/teams/crest/OptionSelectElements.h"

class Button;
class ScrollView;

// A row of options that the player scrolls. It settles with the selected option in the middle.
class OptionSelectComponent : public Component
{
public:
    // Adds the parts of an option to an empty node.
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

    // Does nothing while the row is already moving. With a negative duration, the time depends on the distance.
    Tween MoveToElementPosition(int index, bool isInstant = false, float duration = -1);
    void OnButtonClick(int offset);

    void OnUpdate(float) override;
    void OnDisable() override { _move.Kill(); }

private:
    void SetupElements(const std::vector<OptionValue>& items, int selectedIndex);
    // The distance between two options, as a part of that from the first to the last.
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
