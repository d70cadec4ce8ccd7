#include "game/play/wheel/zones/CombineCharacterDataService.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"

#include <cstdlib>

namespace
{
using Patterns = OrderedMap<int, CombineCharacterData>;

const Patterns& LetterAreas()
{
    static const Patterns patterns = []
    {
        Patterns result;
        for (int count = 3; count <= 7; ++count)
        {
            const float radius = 115 - 5 * float(count);
            result.Add(count, {.BaseLetterRadius = radius, .BaseInputRadius = radius});
        }
        return result;
    }();
    return patterns;
}
}

const WordWheelConfig& CombineCharacterDataService::Config()
{
    if (!_config)
        _config = _document.GetConfigData();
    return *_config;
}

bool CombineCharacterDataService::IsOldSystem()
{
    return Config().OnlyLetterAreaInput;
}

void CombineCharacterDataService::SetOldSystem(bool isOldSystem)
{
    Config();
    _config->OnlyLetterAreaInput = isOldSystem;
}

const CombineCharacterData& CombineCharacterDataService::GetCombineCharacterData(int count)
{
    // A document without any pattern must not stop the level.
    const Patterns& patterns = IsOldSystem() || Config().Patterns.Count() == 0 ? LetterAreas() : Config().Patterns;
    if (const CombineCharacterData* data = patterns.Find(count))
        return *data;
    const CombineCharacterData* nearest = nullptr;
    int distance = 0;
    for (const auto& [letters, data] : patterns)
        if (const int own = std::abs(letters - count); !nearest || own < distance)
        {
            nearest = &data;
            distance = own;
        }
    Dbg::LogError("[CombineCharacterDataService]", "no wheel pattern for this number of letters:", count);
    return *nearest;
}
