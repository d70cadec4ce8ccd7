#pragma once

#include "base/json/Json.h"

#include <functional>
#include <string>

namespace Bi
{
// A word that is not stored or sent yet, so that the caller can add fields of its own.
class IWordAddInfo
{
public:
    virtual ~IWordAddInfo() = default;
    virtual IWordAddInfo& AddField(const std::string& key, Json value) = 0;
    virtual void Apply() = 0;
};

// The fields of such a word, and what its tracker does with them.
class WordAddInfo : public IWordAddInfo
{
public:
    WordAddInfo(Json fields, std::function<void(const Json&)> apply)
        : _fields(std::move(fields)),
          _apply(std::move(apply))
    {
    }

    IWordAddInfo& AddField(const std::string& key, Json value) override
    {
        _fields.Set(key, std::move(value));
        return *this;
    }

    void Apply() override { _apply(_fields); }

private:
    Json _fields;
    std::function<void(const Json&)> _apply;
};
}
