#pragma once

#include <stdexcept>
#include <string>

// A value that a function cannot work with.
class ArgumentError : public std::invalid_argument
{
public:
    using std::invalid_argument::invalid_argument;
};

// A text that does not have the expected form.
class FormatError : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

// A number, an index or an enumerator beyond its limits.
class RangeError : public std::out_of_range
{
public:
    using std::out_of_range::out_of_range;
};

// A map was asked for something it does not hold.
class MissingKey : public std::out_of_range
{
public:
    using std::out_of_range::out_of_range;
};

// A call that is not allowed in the object's current state.
class InvalidState : public std::logic_error
{
public:
    using std::logic_error::logic_error;
};

class DivisionByZero : public std::domain_error
{
public:
    DivisionByZero() : std::domain_error("division by zero") {}
};
