#pragma once

#include "kit/texts/LocalizationUtils.h"

// Facts about the deep sea, one for each dive, in the player's language.
class DepthSecretsFactsList : public Object
{
public:
    explicit DepthSecretsFactsList(const LocalizationUtils& texts) : _texts(texts) {}

    // Facts are numbered from 0 without gaps.
    int GetFactsCount() const
    {
        int count = 0;
        while (!GetFact(count).empty())
            ++count;
        return count;
    }
    std::string GetTitle(int depth) const { return _texts.LocalizedString("Facts.Crossword.Title", depth); }
    // Empty when there is none.
    std::string GetFact(int depthId) const
    {
        const std::string key = Format("Facts.Crossword_{0}", depthId);
        return _texts.HasLocalizedString(key) ? _texts.LocalizedString(key) : "";
    }

private:
    const LocalizationUtils& _texts;
};
