#pragma once

#include "base/objects/Ref.h"

#include <string>
#include <utility>

// What tweens are found by: an object or a text.
class TweenTag
{
public:
    TweenTag() = default;
    TweenTag(const Object& object) : _object(object) {}
    TweenTag(const Object* object) : _object(object) {}
    template <class T>
    TweenTag(const Ref<T>& object) : _object(object)
    {
    }
    TweenTag(std::string text) : _text(std::move(text)) {}
    TweenTag(const char* text) : _text(text) {}

    // Always false for an empty tag and for an object that is gone.
    bool IsSame(const TweenTag& other) const
    {
        return _object ? _object == other._object : !_text.empty() && _text == other._text;
    }

    bool IsSame(const Object* other) const { return other && _object.Get() == other; }

private:
    Ref<const Object> _object;
    std::string _text;
};
