#pragma once

#include "base/json/Archive.h"
#include "base/objects/Object.h"

#include <filesystem>
#include <string>
#include <vector>

class Clocks;
class Files;

// Records what the local store has sold. It has its own file, so that nothing that happens to the saved data can change
// it.
class StoreLedger : public Object
{
public:
    struct Entry
    {
        std::string TransactionId;
        std::string Product;
        // False while the purchase is only paid.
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

    // The player's id in the web shop. This function and the next two throw an error if the file cannot be written;
    // nothing has changed then.
    std::string UserId();
    Entry AddPaidPurchase(const std::string& product);
    void MarkFinished(const std::string& transactionId);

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
