#pragma once

#include "base/random/Picks.h"
#include "base/text/Split.h"
#include "kit/texts/LocalizationUtils.h"

// The cheers of all final screens.
class DelightPhrases : public Object
{
public:
    DelightPhrases(const LocalizationUtils& texts, Random& random) : _texts(texts), _random(random) {}

    std::string Pick() const
    {
        return GetRandomItem(Split(_texts.LocalizedString("Dialog.Final.DelightPhrases"), ";"), _random);
    }

private:
    const LocalizationUtils& _texts;
    Random& _random;
};
