#pragma once

#include "base/json/Json.h"

#include <functional>
#include <string>

namespace Bi
{
// A word that is not stored or sent before Apply, so that the caller can add fields.
class IWordAddInfo
{
public:
    virtual ~IWordAddInfo() = default;
    virtual IWordAddInfo& AddField(const std::string& key, Json value) = 0;
    virtual void Apply() = 0;
};

// Holds the fields of the word, and the function of its tracker that stores or sends them.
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
