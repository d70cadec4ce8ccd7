#include "bi/storage/documents/SaveHandlers.h"

#include "bi/IInternalLogger.h"

#include <algorithm>

namespace Bi
{
namespace
{
// Starts all senders and waits until all have ended. If some fail, the first error is thrown.
template <class Sender>
Task<> SendAllChanges(std::vector<Sender*> senders)
{
    std::vector<Task<>> tasks;
    for (Sender* sender : senders)
        tasks.push_back(sender->SendChanges());
    std::exception_ptr firstError;
    for (const Task<>& task : tasks)
    {
        try
        {
            co_await task;
        }
        catch (...)
        {
            firstError = firstError ? firstError : std::current_exception();
        }
    }
    if (firstError)
        std::rethrow_exception(firstError);
}
}

void HandlerDocumentSaveFile::AddDocumentChange(
    const FileDocumentPtr& document, const std::string& key, const FieldValue& value)
{
    document->UpdateField(key, value);
    _documentsChanged.Add(document);
}

void HandlerDocumentSaveFile::PrepareChangesToSend()
{
    _documentsToSend.AddRange(_documentsChanged.CopyList());
    _documentsChanged.Clear();
}

Task<> HandlerDocumentSaveFile::SendChanges()
{
    for (const FileDocumentPtr& document : _documentsToSend.CopyList())
        co_await document->Save();
    _documentsToSend.Clear();
}

HandlerDocumentSaveComposite::HandlerDocumentSaveComposite(
    std::vector<IHandlerDocumentSave*> handlers, IInternalLogger& logger)
    : _handlers(std::move(handlers)),
      _logger(logger)
{
    std::erase(_handlers, nullptr);
}

void HandlerDocumentSaveComposite::AddDocumentChange(
    const FileDocumentPtr& document, const std::string& key, const FieldValue& value)
{
    _logger.Try(
        [&]
        {
            const auto taker =
                std::ranges::find_if(_handlers, [&](auto* handler) { return handler->CanAddChange(document); });
            if (taker == _handlers.end())
                return;
            (*taker)->AddDocumentChange(document, key, value);
            OnAddedChanges();
        });
}

bool HandlerDocumentSaveComposite::HasChangesToSend() const
{
    return std::ranges::any_of(_handlers, &IChangesToSend::HasChangesToSend);
}

void HandlerDocumentSaveComposite::PrepareChangesToSend()
{
    for (IHandlerDocumentSave* handler : _handlers)
        handler->PrepareChangesToSend();
}

Task<> HandlerDocumentSaveComposite::SendChanges()
{
    return SendAllChanges(_handlers);
}

ServiceSendChangesTimer::ServiceSendChangesTimer(
    const std::vector<IPublisherChanges*>& publishers, IInternalLogger& logger, float cooldown)
    : _logger(logger),
      _timerAction({this, &ServiceSendChangesTimer::SendChanges}, cooldown, true)
{
    for (IPublisherChanges* publisher : publishers)
        AddPublisher(*publisher);
}

void ServiceSendChangesTimer::AddPublisher(IPublisherChanges& publisher)
{
    _publishers.push_back(&publisher);
    publisher.OnAddedChanges.Add(this, &ServiceSendChangesTimer::OnAddedChanges);
}

void ServiceSendChangesTimer::OnAddedChanges()
{
    if (!_timerAction.IsRunning())
        _timerAction.Start();
}

void ServiceSendChangesTimer::SendChanges()
{
    if (_isPassRunning)
        return;
    for (IPublisherChanges* publisher : _publishers)
        publisher->PrepareChangesToSend();
    RunPass();
}

Task<> ServiceSendChangesTimer::RunPass()
{
    _isPassRunning = true;
    try
    {
        co_await SendAllChanges(_publishers);
        if (std::ranges::none_of(_publishers, &IChangesToSend::HasChangesToSend))
            _timerAction.Stop();
    }
    catch (...)
    {
        _logger.LogException(std::current_exception());
    }
    _isPassRunning = false;
}
}
