#pragma once

#include "base/json/Records.h"
#include "base/log/ExceptionLog.h"
#include "engine/preferences/Preferences.h"

#include <initializer_list>
#include <string>

// What several migrations do with keys of saved data.
namespace MigrationHelper
{
inline void Delete(Preferences& data, std::initializer_list<const char*> keys)
{
    for (const char* key : keys)
        data.DeleteKey(key);
}

// Moves a text to another key. Does nothing if there is none.
inline void ReplaceStringKey(Preferences& data, const std::string& oldKey, const std::string& newKey)
{
    if (!data.HasKey(oldKey))
        return;
    data.SetString(newKey, data.GetString(oldKey));
    data.DeleteKey(oldKey);
}

// Reads a saved record, list or map and passes it to the function. A text that cannot be read is logged and stays as it
// is.
template <class T, class Function>
void Read(const Preferences& data, const std::string& key, Function function)
{
    if (const std::string text = data.GetString(key); !text.empty())
        Guarded(key, [&] { function(ReadRecord<T>(text)); });
}
}
