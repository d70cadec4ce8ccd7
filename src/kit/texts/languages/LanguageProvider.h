#pragma once

#include "kit/texts/languages/Language.h"
#include "services/device/Device.h"

class PlayerSettings;

// Remembers the player's language. At the first start it is that of the device.
class LanguageProvider : public Object
{
public:
    LanguageProvider(PlayerSettings& player, const Device& device) : _player(player), _device(device) {}

    Language GetActualLanguage() const;
    void SetActualLanguage(Language language);

    // The locale name for the language of the device; "en" if the game does not support it.
    std::string IdentifyLocale() const;

private:
    PlayerSettings& _player;
    const Device& _device;
};
