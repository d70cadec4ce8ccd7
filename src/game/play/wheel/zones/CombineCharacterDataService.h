#pragma once

#include "base/objects/Object.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

#include <map>
#include <optional>

// Knows the measures of the wheel for each number of letters. Documents that arrive later count from the next start on,
// so that the wheel never changes under the player's finger.
class CombineCharacterDataService : public Object
{
public:
    explicit CombineCharacterDataService(const WordWheelRemoteConfig& document) : _document(document) {}

    // The nearest number of letters answers for one that is not described; when there are more, they get smaller.
    const CombineCharacterData& GetCombineCharacterData(int count);

    // Only the letters themselves can be hit, not the water around them.
    bool IsOldSystem();
    void SetOldSystem(bool isOldSystem);
    // Those of the wheel that is hit around its letters, too. Developers change them for this run of the game.
    const OrderedMap<int, CombineCharacterData>& GetNewInputPatterns() { return Config().Patterns; }
    void SetPattern(int count, const CombineCharacterData& data);
    // Shows the zones of the letters from the next level on.
    bool IsDebugEnabled = false;

private:
    const WordWheelConfig& Config();

    const WordWheelRemoteConfig& _document;
    std::optional<WordWheelConfig> _config;
    std::map<int, CombineCharacterData> _nearest;
};
