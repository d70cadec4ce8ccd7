#pragma once

#include "base/events/Event.h"
#include "bi/frame/TimerAction.h"
#include "bi/storage/documents/DocumentStoredFile.h"
#include "bi/storage/documents/SynchronizedCollections.h"

// Collect the documents that have changed and save them in passes.
namespace Bi
{
class IInternalLogger;

using FileDocumentPtr = std::shared_ptr<DocumentStoredFile>;

class IChangesToSend
{
public:
    virtual ~IChangesToSend() = default;

    virtual bool HasChangesToSend() const = 0;
    // Selects the changes made so far for the next pass.
    virtual void PrepareChangesToSend() = 0;
    virtual Task<> SendChanges() = 0;
};

class IHandlerDocumentSave : public virtual IChangesToSend
{
public:
    virtual bool CanAddChange(const FileDocumentPtr& document) const = 0;
    virtual void AddDocumentChange(
        const FileDocumentPtr& document, const std::string& key, const FieldValue& value) = 0;
};

class IPublisherChanges : public virtual IChangesToSend
{
public:
    Event<> OnAddedChanges;
};

// Applies each change immediately, and saves the document once, in the next pass.
class HandlerDocumentSaveFile : public Object, public IHandlerDocumentSave
{
public:
    bool CanAddChange(const FileDocumentPtr&) const override { return true; }
    void AddDocumentChange(const FileDocumentPtr& document, const std::string& key, const FieldValue& value) override;
    bool HasChangesToSend() const override { return _documentsChanged.Count() > 0; }
    void PrepareChangesToSend() override;
    Task<> SendChanges() override;

private:
    SynchronizedHashSet<FileDocumentPtr> _documentsChanged;
    SynchronizedHashSet<FileDocumentPtr> _documentsToSend;
};

// Gives each change to the first handler that takes it, and announces it.
class HandlerDocumentSaveComposite : public IHandlerDocumentSave, public IPublisherChanges
{
public:
    HandlerDocumentSaveComposite(std::vector<IHandlerDocumentSave*> handlers, IInternalLogger& logger);

    bool CanAddChange(const FileDocumentPtr&) const override { return true; }
    void AddDocumentChange(const FileDocumentPtr& document, const std::string& key, const FieldValue& value) override;
    bool HasChangesToSend() const override;
    void PrepareChangesToSend() override;
    Task<> SendChanges() override;

private:
    std::vector<IHandlerDocumentSave*> _handlers;
    IInternalLogger& _logger;
};

// Starts a pass some seconds after the first change, and further ones as long as there is something to save.
class ServiceSendChangesTimer : public Object
{
public:
    ServiceSendChangesTimer(const std::vector<IPublisherChanges*>& publishers, IInternalLogger& logger, float cooldown);

    void AddPublisher(IPublisherChanges& publisher);
    // Does nothing during a pass.
    void SendChanges();

private:
    void OnAddedChanges();
    Task<> RunPass();

    IInternalLogger& _logger;
    std::vector<IPublisherChanges*> _publishers;
    TimerAction _timerAction;
    bool _isPassRunning = false;
};
}
