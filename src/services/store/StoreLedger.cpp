#include "services/store/StoreLedger.h"

#include "base/files/WholeFile.h"
#include "base/hashes/Hashes.h"
#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "engine/frame/Clocks.h"
#include "engine/resources/Files.h"

#include <algorithm>

StoreLedger::StoreLedger(const Files& files, const Clocks& clocks) : _path(files.PathOf("store-ledger.json"))
{
    try
    {
        if (const auto text = ReadWholeFile(_path))
            _book = ReadRecord<Book>(*text);
    }
    catch (const std::exception& error)
    {
        Dbg::LogWarning("[LocalStore]", "The ledger cannot be read:", error.what());
    }
    _isOnDisk = !_book.UserId.empty();
    // Every transaction id begins with the user's id, so a new ledger never repeats an id that the game still
    // remembers.
    if (!_isOnDisk)
        _book.UserId = GetMD5(std::to_string(clocks.UtcTicks())).substr(0, 16);
}

bool StoreLedger::HasOpenPurchase(const std::string& product) const
{
    return std::ranges::any_of(
        _book.Entries, [&](const Entry& entry) { return entry.Product == product && !entry.IsFinished; });
}

bool StoreLedger::WasBought(const std::string& product) const
{
    return std::ranges::any_of(_book.Entries, [&](const Entry& entry) { return entry.Product == product; });
}

std::string StoreLedger::UserId()
{
    if (!_isOnDisk)
        Write(_book);
    return _book.UserId;
}

StoreLedger::Entry StoreLedger::AddPaidPurchase(const std::string& product)
{
    Book book = _book;
    book.Entries.push_back({Format("{0}-{1}", book.UserId, book.Entries.size() + 1), product, false});
    Write(std::move(book));
    return _book.Entries.back();
}

void StoreLedger::MarkFinished(const std::string& transactionId)
{
    Book book = _book;
    for (Entry& entry : book.Entries)
        if (entry.TransactionId == transactionId)
            entry.IsFinished = true;
    Write(std::move(book));
}

void StoreLedger::Write(Book book)
{
    WriteWholeFile(_path, WriteRecord(book), Survives::PowerCut);
    _book = std::move(book);
    _isOnDisk = true;
}
