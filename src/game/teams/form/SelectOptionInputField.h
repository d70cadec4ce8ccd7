#pragma once

#include "kit/texts/Phrase.h"
#include "kit/widgets/forms/CommandButton.h"
#include "kit/widgets/forms/ValidationResult.h"

#include <map>

class Label;

class IIncrementer
{
public:
    virtual ~IIncrementer() = default;
    virtual void Increment() = 0;
    virtual void Decrement() = 0;
};

// One of a few options, between two buttons that go round in a circle.
class SelectOptionInputField : public Component, public IValueSource<int>, public IIncrementer
{
public:
    static SelectOptionInputField& Build(Node& parent, const Place& place);

    // The options are numbered from 0 on. An unknown value is the first.
    void Setup(int value, std::map<int, Phrase> options);
    // Listeners stay.
    void OnReset();

    int CurrentOption() const { return _currentOption; }
    void SetCurrentOption(int value);
    void Increment() override { SetCurrentOption(_currentOption + 1); }
    void Decrement() override { SetCurrentOption(_currentOption - 1); }

private:
    Ref<Label> _text;
    Ref<CommandButton> _less;
    Ref<CommandButton> _more;
    std::map<int, Phrase> _options;
    int _currentOption = 0;
};

// Its parameter points to an IIncrementer.
class IncrementOptionInputCommand : public ICommand
{
public:
    explicit IncrementOptionInputCommand(int value) : _value(value) {}

    void Execute(const std::any& parameter) override
    {
        auto* field = std::any_cast<IIncrementer*>(parameter);
        _value > 0 ? field->Increment() : field->Decrement();
    }

private:
    int _value;
};
