#pragma once

#include "base/objects/Object.h"
#include "game/play/wheel/zones/WordWheelConfig.h"

#include <map>
#include <optional>

// Knows the dimensions of the wheel for each number of letters. A new document takes effect at the next start, so that
// the wheel never changes under the player's finger.
class CombineCharacterDataService : public Object
{
public:
    explicit CombineCharacterDataService(const WordWheelRemoteConfig& document) : _document(document) {}

    // A number of letters without a pattern gets that of the nearest number. If the wheel has more letters, they get
    // smaller.
    const CombineCharacterData& GetCombineCharacterData(int count);

    // In the old system only the letters themselves respond to the finger, not the water around them.
    bool IsOldSystem();
    void SetOldSystem(bool isOldSystem);
    // The patterns of the new system, by the number of letters. Changes by developers last until the game is closed.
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
