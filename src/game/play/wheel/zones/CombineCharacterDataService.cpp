#include "game/play/wheel/zones/CombineCharacterDataService.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"

#include <algorithm>
#include <cstdlib>

namespace
{
using WheelPatterns = OrderedMap<int, CombineCharacterData>;

const WheelPatterns& OldSystemPatterns()
{
    static const WheelPatterns patterns = []
    {
        WheelPatterns result;
        for (int count = 3; count <= 7; ++count)
        {
            const float radius = 115 - 5 * float(count);
            result.Add(count, {.BaseLetterRadius = radius, .BaseInputRadius = radius});
        }
        return result;
    }();
    return patterns;
}

// Adapts a pattern to more letters than it was made for. Because they are closer together and a straight swipe passes
// closer to them, they get smaller, their touch circles even more so, and the ring starts further out.
CombineCharacterData FitMoreLetters(CombineCharacterData data, int letters, int count)
{
    const float ratio = std::min(1.f, float(letters) / float(count));
    const float inputRadius = data.BaseInputRadius * ratio * ratio * ratio;
    if (data.MinRadius > 0)
        data.MinRadius += data.BaseInputRadius - inputRadius;
    data.BaseInputRadius = inputRadius;
    data.BaseLetterRadius *= ratio;
    return data;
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
    _nearest.clear();
}

void CombineCharacterDataService::SetPattern(int count, const CombineCharacterData& data)
{
    Config();
    _config->Patterns.Set(count, data);
    _nearest.clear();
}

const CombineCharacterData& CombineCharacterDataService::GetCombineCharacterData(int count)
{
    const WheelPatterns& patterns = IsOldSystem() ? OldSystemPatterns() : Config().Patterns;
    if (const CombineCharacterData* data = patterns.Find(count))
        return *data;
    const auto [found, isNew] = _nearest.try_emplace(count);
    if (isNew)
        Dbg::LogError("[CombineCharacterDataService]", "no wheel pattern for this number of letters:", count);
    const auto isNearer = [count](const auto& a, const auto& b)
    { return std::abs(a.first - count) < std::abs(b.first - count); };
    const auto& [letters, data] = *std::min_element(patterns.begin(), patterns.end(), isNearer);
    return found->second = FitMoreLetters(data, letters, count);
}
