#pragma once

#include "kit/player/Saved.h"

#include <algorithm>

// Which purchases the player has got, for the case that the store delivers one of them again.
class PurchasesPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    bool IsIssued(const std::string& transactionId) const
    {
        const std::vector<std::string> issued = _issuedTransactions;
        return std::ranges::find(issued, transactionId) != issued.end();
    }

    void NoteIssued(const std::string& transactionId)
    {
        std::vector<std::string> issued = _issuedTransactions;
        issued.push_back(transactionId);
        if (issued.size() > MaxTransactions)
            issued.erase(issued.begin());
        _issuedTransactions = issued;
    }

    // Writes all saved data now; false when the disk refuses.
    bool SaveToDisk()
    {
        _preferences.Flush();
        _preferences.WaitForDisk();
        return !_preferences.IsDirty();
    }

private:
    // Only the last ones can still be open in the store.
    static constexpr size_t MaxTransactions = 100;

    Saved<std::vector<std::string>> _issuedTransactions{this, "_IssuedTransactions"};
};
