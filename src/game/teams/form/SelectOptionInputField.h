#pragma once

#include "engine/nodes/Component.h"
#include "kit/texts/Phrase.h"
#include "kit/widgets/forms/ValidationResult.h"

#include <map>

class Label;

// One of a few options, between two buttons that go round in a circle.
class SelectOptionInputField : public Component, public IValueSource<int>
{
public:
    static SelectOptionInputField& Build(Node& parent, const Place& place);

    // The options are numbered from 0 on. An unknown value is the first.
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
