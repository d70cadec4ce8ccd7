#pragma once

#include "base/events/Event.h"
#include "services/cloud/client/CloudDocuments.h"

class Clocks;

// The result of the last read or live change. Unreadable: the stored data does not fit the document's class.
ENUM(DocumentReadState, NotRead, Found, Missing, Unreadable)
// What the change function of a transaction wants.
ENUM(TransactAction, Write, Delete, Refuse)

// One stored document of a database.
struct DocumentReference
{
    CloudDocuments& Database;
    Clocks& Time;
    std::string CollectionPath;
    std::string Id;

    std::string Path() const { return CollectionPath + "/" + Id; }
};

// What a container needs from the object that it fills.
class IFirestoreDocument
{
public:
    virtual ~IFirestoreDocument() = default;

    virtual Json ToStored() const = 0;
    // Converts the whole record before it changes anything, and throws when that fails.
    virtual void Load(const Json& stored) = 0;
    virtual void NotifyChanged() = 0;
    virtual void NotifyMissing() = 0;
};

// Connects an object with its stored document. The object owns it, and its tasks end when the object is gone.
class DocumentContainer : public Object
{
public:
    DocumentContainer(DocumentReference reference, IFirestoreDocument& document)
        : _reference(std::move(reference)),
          _document(document)
    {
    }
    ~DocumentContainer() override { Retire(); }

    DocumentReadState ReadState() const { return _readState; }
    int64_t Revision() const { return _snapshot ? _snapshot->Revision : 0; }
    Task<> Read();
    Task<> Save();
    Task<std::optional<int64_t>> SaveIfUnchanged(int64_t revision, Json body);
    Task<> Delete();
    Task<std::optional<int64_t>> UpdateFields(Json values, std::optional<int64_t> revision);
    Task<> IncrementField(std::string field, int64_t value);
    void Subscribe();
    void Unsubscribe() { _listener.Stop(); }

    // Turns the stored body into the new one. The body is empty while the document does not exist.
    using Change = std::function<TransactAction(std::optional<Json>& body)>;
    Task<bool> Transact(Change change);

private:
    Task<bool> RunTransaction(Change change);
    void OnDocumentUpdate(const StoredDocument& stored);
    void OnSnapshotChange(const StoredDocument& stored);

    const DocumentReference _reference;
    IFirestoreDocument& _document;
    ListenerHandle _listener;
    DocumentReadState _readState = DocumentReadState::NotRead;
    // The newest state that is known.
    std::optional<StoredDocument> _snapshot;
    int _begunTransactions = 0;
    int _endedTransactions = 0;
};
