#pragma once

#include "base/events/Event.h"
#include "kit/widgets/Shapes.h"

#include <string>
#include <vector>

// Lets the player choose one of many plain texts. Its list opens above everything else, even from within a scrolling
// list, and scrolls if it is long. For a few items with a look of their own use ItemsDropdown.
class Dropdown : public Component
{
public:
    explicit Dropdown(Label& chosen) : _chosen(chosen) {}

    // Passes the index. Raised only if it has changed.
    Event<int> OnValueChanged;

    const std::vector<std::string>& Options() const { return _options; }
    // Chooses the first option without raising OnValueChanged.
    void SetOptions(std::vector<std::string> options);

    int Value() const { return _value; }
    // Empty without options.
    std::string ChosenText() const { return _options.empty() ? "" : _options[size_t(_value)]; }
    // An index out of range selects the nearest option.
    void SetValue(int index);
    void SetValueWithoutNotify(int index);

    // The node of the open list, or null. The nodes of its options are named after their texts.
    Node* OpenList() const { return _list.Get(); }
    void Show();
    void Hide();

    void OnDisable() override { Hide(); }

private:
    Place ListPlace(float height) const;
    void AddOption(Node& list, int index);

    Ref<Label> _chosen;
    Ref<Node> _list;
    std::vector<std::string> _options;
    int _value = 0;
};

// The place must be 104 to 112 high.
Dropdown& AddDropdown(Node& parent, const Place& place);
