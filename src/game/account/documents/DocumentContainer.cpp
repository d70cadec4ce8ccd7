#include "game/account/documents/DocumentContainer.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"
#include "base/random/Guid.h"
#include "base/tasks/WhenEnded.h"
#include "engine/frame/Wait.h"

namespace
{
constexpr double LongestTransactionSeconds = 10;

// A random pause in seconds, so that conflicting writers do not collide again.
double PauseAfterConflicts(int conflicts)
{
    return std::min(0.05 * conflicts, 0.3) * uint8_t(SecureRandomBytes(1)[0]) / 255;
}

// The owner may drop the document while a request is running. A failure that nobody waits for is then not logged.
template <class T>
Task<T> Quietly(Task<T> request)
{
    WhenEnded(request);
    return request;
}
}

Task<> DocumentContainer::Read()
{
    const StoredDocument stored = co_await Quietly(_reference.Database.Get(_reference.Path()));
    // Ignores an answer that is older than what the listener has delivered in the meantime.
    if (!_listener || !_snapshot || stored.Revision >= _snapshot->Revision)
        OnDocumentUpdate(stored);
}

Task<> DocumentContainer::Save()
{
    co_await Quietly(_reference.Database.Put(_reference.Path(), _document.ToStored()));
}

Task<std::optional<int64_t>> DocumentContainer::SaveIfUnchanged(int64_t revision, Json body)
{
    const WriteResult result = co_await Quietly(_reference.Database.Put(_reference.Path(), std::move(body), revision));
    if (!_snapshot || _snapshot->Revision < result.Newest.Revision)
        OnDocumentUpdate(result.Newest);
    co_return result.IsDone ? std::optional(result.Newest.Revision) : std::nullopt;
}

Task<> DocumentContainer::Delete()
{
    co_await Quietly(_reference.Database.Delete(_reference.Path()));
}

Task<std::optional<int64_t>> DocumentContainer::UpdateFields(Json values, std::optional<int64_t> revision)
{
    co_return co_await Quietly(_reference.Database.Update(_reference.Path(), std::move(values), revision));
}

Task<> DocumentContainer::IncrementField(std::string field, int64_t value)
{
    try
    {
        co_return co_await Quietly(_reference.Database.Increment(_reference.Path(), std::move(field), value));
    }
    catch (const CloudError& error)
    {
        if (error.Code != CloudErrorCode::NotFound)
            co_return;
    }
    co_await Save();
}

void DocumentContainer::Subscribe()
{
    // An earlier read may be outdated, and no transaction should start from it.
    _snapshot.reset();
    _listener = _reference.Database.Listen(_reference.Path(), {this, &DocumentContainer::OnSnapshotChange});
}

void DocumentContainer::OnSnapshotChange(const StoredDocument& stored)
{
    OnDocumentUpdate(stored);
    if (!stored.Body)
        _document.NotifyMissing();
}

void DocumentContainer::OnDocumentUpdate(const StoredDocument& stored)
{
    _snapshot = stored;
    _readState = stored.Body ? DocumentReadState::Found : DocumentReadState::Missing;
    if (!stored.Body)
        return;
    try
    {
        _document.Load(*stored.Body);
    }
    catch (const std::exception& error)
    {
        _readState = DocumentReadState::Unreadable;
        return Dbg::LogError(std::string("[Firestore] Parse data error ") + error.what());
    }
    _document.NotifyChanged();
}

Task<bool> DocumentContainer::Transact(Change change)
{
    const int turn = _begunTransactions++;
    if (turn != _endedTransactions)
        co_await Wait::Until([this, turn] { return turn == _endedTransactions; });
    const Task<bool> transaction = RunTransaction(std::move(change));
    co_await WhenEnded(transaction);
    ++_endedTransactions;
    co_return transaction.Result();
}

Task<bool> DocumentContainer::RunTransaction(Change change)
{
    const double end = _reference.Time.RealTime() + LongestTransactionSeconds;
    for (int conflicts = 1;; ++conflicts)
    {
        if (!_snapshot || !_listener)
            co_await Read();
        if (_readState == DocumentReadState::Unreadable)
            throw FormatError("the document " + _reference.Path() + " cannot be read");
        auto [body, revision] = *_snapshot;
        const TransactAction action = change(body);
        if (action == TransactAction::Refuse)
            co_return false;

        CloudDocuments& database = _reference.Database;
        const WriteResult result = co_await Quietly(
            action == TransactAction::Write ? database.Put(_reference.Path(), *body, revision)
                                            : database.Delete(_reference.Path(), revision));
        // Skipped if the listener has already delivered this state or a newer one.
        if (!_snapshot || _snapshot->Revision == revision || _snapshot->Revision < result.Newest.Revision)
            OnDocumentUpdate(result.Newest);
        // A listener may just have dropped the document. This wait then ends the task.
        co_await Task<>::From();
        if (result.IsDone)
            co_return true;
        if (_reference.Time.RealTime() > end)
            throw CloudError(CloudErrorCode::Unavailable, "Too many are changing the document just now.");
        co_await Wait::RealSeconds(PauseAfterConflicts(conflicts));
    }
}
