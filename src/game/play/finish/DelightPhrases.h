#pragma once

#include "base/random/Picks.h"
#include "base/text/Split.h"
#include "kit/texts/LocalizationUtils.h"

// The cheers of all final screens: never the one of last time.
class DelightPhrases : public Object
{
public:
    DelightPhrases(const LocalizationUtils& texts, Random& random) : _texts(texts), _random(random) {}

    const std::string& PickNext()
    {
        std::vector<std::string> phrases = Split(_texts.LocalizedString("Dialog.Final.DelightPhrases"), ";");
        if (phrases.size() > 1)
            std::erase(phrases, _last);
        return _last = GetRandomItem(phrases, _random);
    }

private:
    const LocalizationUtils& _texts;
    Random& _random;
    std::string _last;
};
