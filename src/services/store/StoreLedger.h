#pragma once

#include "base/json/Archive.h"
#include "base/objects/Object.h"

#include <filesystem>
#include <string>
#include <vector>

class Clocks;
class Files;

// What the local store has sold. It is a file of its own, so that whatever happens to the saved data leaves it alone.
class StoreLedger : public Object
{
public:
    struct Entry
    {
        std::string TransactionId;
        std::string Product;
        // Else it is only paid.
        bool IsFinished = false;

        void Fields(Archive& a)
        {
            a("transaction", TransactionId);
            a("product", Product);
            a("finished", IsFinished);
        }
    };

    StoreLedger(const Files& files, const Clocks& clocks);

    const std::filesystem::path& Path() const { return _path; }

    // In order of payment.
    const std::vector<Entry>& Entries() const { return _book.Entries; }
    bool HasOpenPurchase(const std::string& product) const;
    bool WasBought(const std::string& product) const;

    // Who the player is for the web shop. This and the two below throw when the disk refuses; nothing has changed then.
    std::string UserId();
    Entry NotePaid(const std::string& product);
    void NoteFinished(const std::string& transactionId);

private:
    struct Book
    {
        std::string UserId;
        std::vector<Entry> Entries;

        void Fields(Archive& a)
        {
            a("user", UserId);
            a("purchases", Entries);
        }
    };

    void Write(Book book);

    const std::filesystem::path _path;
    Book _book;
    bool _isOnDisk = false;
};
