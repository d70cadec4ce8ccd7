#pragma once

#include "base/events/Event.h"
#include "kit/widgets/Shapes.h"

#include <string>
#include <vector>

// Chooses one of many plain texts. Its list opens above everything, also out of a list that scrolls, and scrolls
// itself when it is long. A few items with looks of their own are an ItemsDropdown.
class Dropdown : public Component
{
public:
    explicit Dropdown(Label& chosen) : _chosen(chosen) {}

    // With the index, only when it has really changed.
    Event<int> OnValueChanged;

    const std::vector<std::string>& Options() const { return _options; }
    // The first one is chosen, and nobody is told.
    void SetOptions(std::vector<std::string> options);

    int Value() const { return _value; }
    // Empty without options.
    std::string ChosenText() const { return _options.empty() ? "" : _options[size_t(_value)]; }
    // An index beyond the options means the nearest one.
    void SetValue(int index);
    void SetValueWithoutNotify(int index);

    // The node of the open list, whose options have their texts as names; else null.
    Node* OpenList() const { return _list.Get(); }
    void Show();
    void Hide();

    void OnDisable() override { Hide(); }

private:
    Place PlaceList(float height) const;
    void AddOption(Node& list, int index);

    Ref<Label> _chosen;
    Ref<Node> _list;
    std::vector<std::string> _options;
    int _value = 0;
};

// 104 to 112 high.
Dropdown& AddDropdown(Node& parent, const Place& place);
