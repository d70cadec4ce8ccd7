#pragma once

#include "engine/nodes/Component.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/forms/ValidationResult.h"

#include <map>

class Label;

// One of a few options, between two buttons for the previous and the next one. After the last option comes the first.
class SelectOptionInputField : public Component, public IValueSource<int>
{
public:
    static SelectOptionInputField& Build(Node& parent, const Place& place);

    // The options must be numbered from 0 without gaps. An unknown value selects the first one.
    void Setup(int value, std::map<int, Phrase> options);

    int CurrentOption() const { return _currentOption; }
    void SetCurrentOption(int value);
    void Increment() { SetCurrentOption(_currentOption + 1); }
    void Decrement() { SetCurrentOption(_currentOption - 1); }

private:
    Ref<Label> _text;
    std::map<int, Phrase> _options;
    int _currentOption = 0;
};
