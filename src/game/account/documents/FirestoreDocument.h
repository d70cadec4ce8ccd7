#pragma once

#include "base/errors/Errors.h"
#include "base/json/Records.h"
#include "game/account/documents/DocumentContainer.h"

// Something in the cloud's database that can be watched.
class FirestoreObject
{
public:
    virtual ~FirestoreObject() = default;
    virtual void Subscribe() = 0;
    virtual void Unsubscribe() = 0;
};

// A record bound to one stored document. Its tasks throw the database's CloudError and end when the record is gone.
//
//     struct Counter : FirestoreDocument<Counter>
//     {
//         int Value = 0;
//         void Fields(Archive& a) { a("Value", Value); }
//         void OnDataLoad(const Counter& source) override { *this = source; }
//     };
//     const auto counter = accounts.FirestoreController().Bind<Counter>(path);
//     co_await counter->Read();
template <class T>
class FirestoreDocument : public FirestoreObject, public IFirestoreDocument
{
public:
    FirestoreDocument() = default;
    // Copies take the stored members only: neither the binding nor the listeners.
    FirestoreDocument(const FirestoreDocument&) {}
    FirestoreDocument& operator=(const FirestoreDocument&) { return *this; }

    // Raised with the bound object each time it has taken over the stored values.
    Event<T> OnChangeEvent;
    // Raised when a live change reports that the document does not exist. The object keeps its values.
    Event<> OnMissingEvent;

    // Copies every stored member from a record that has just been read.
    virtual void OnDataLoad(const T& source) = 0;
    virtual void OnChange(const T& data) { OnChangeEvent(data); }
    void Bind(DocumentReference reference) { _container = std::make_unique<DocumentContainer>(reference, *this); }

    // Leaves the object unchanged if the document is missing or unreadable; ReadState tells which.
    Task<> Read() { return BoundContainer().Read(); }
    DocumentReadState ReadState() const { return _container ? _container->ReadState() : DocumentReadState::NotRead; }
    // The revision of the newest known state, or 0.
    int64_t Revision() const { return _container ? _container->Revision() : 0; }
    // Replaces the stored document, whatever it holds.
    Task<> Save() { return BoundContainer().Save(); }
    // Replaces the stored document only if it still has this revision. Returns the new revision, or nothing if the
    // document has changed. Either way, the object then takes the stored values.
    Task<std::optional<int64_t>> SaveIfUnchanged(int64_t revision, const T& data)
    {
        return BoundContainer().SaveIfUnchanged(revision, data.FirestoreDocument::ToStored());
    }

    // None of these four changes the object. Field names may be dotted paths. An update returns the new revision, or
    // nothing if the stored revision is not the given one.
    Task<> Delete() { return BoundContainer().Delete(); }
    Task<std::optional<int64_t>> UpdateFields(Json values, std::optional<int64_t> revision = {})
    {
        return BoundContainer().UpdateFields(std::move(values), revision);
    }
    Task<std::optional<int64_t>> UpdateField(std::string_view field, Json value)
    {
        Json values = Json::Object();
        values.Set(field, std::move(value));
        return UpdateFields(std::move(values));
    }
    // Creates a missing document from the object's values. All other errors of the database are ignored.
    Task<> IncrementField(std::string field, int64_t value)
    {
        return BoundContainer().IncrementField(std::move(field), value);
    }

    // Ends an earlier subscription.
    void Subscribe() override { BoundContainer().Subscribe(); }
    void Unsubscribe() override { BoundContainer().Unsubscribe(); }

    // Changes a copy of the newest state and writes it. If somebody else has written meanwhile, the function runs
    // again, so it must not report or credit anything. Returns false if the function refuses.
    Task<bool> Transact(std::function<TransactAction(T& copy, bool exists)> change)
    {
        return BoundContainer().Transact(
            [change = std::move(change)](std::optional<Json>& body)
            {
                T copy = body ? ReadRecord<T>(*body) : T();
                const TransactAction action = change(copy, body.has_value());
                body = copy.FirestoreDocument::ToStored();
                return action;
            });
    }

private:
    Json ToStored() const override { return Json::Parse(WriteRecord(static_cast<const T&>(*this))); }
    void Load(const Json& stored) override { OnDataLoad(ReadRecord<T>(stored)); }
    void NotifyChanged() override { OnChange(static_cast<const T&>(*this)); }
    void NotifyMissing() override { OnMissingEvent(); }

    DocumentContainer& BoundContainer() const
    {
        if (!_container)
            throw InvalidState("the document is not bound");
        return *_container;
    }

    std::unique_ptr<DocumentContainer> _container;
};
