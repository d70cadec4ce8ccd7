#include "engine/pools/ObjectsPool.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/tweens/Tweens.h"

#include <stdexcept>

namespace
{
// How long a returned copy continues to exist if the pool does not keep it.
constexpr float SecondsToDestroy = 1.5f;

// Sends back nodes that others have lent to the copy, such as a pointing hand. Otherwise they would disappear with it.
void ReturnBorrowedNodes(Node& below, const Node& copy)
{
    for (size_t i = below.Children().size(); i > 0; --i)
    {
        // When one child leaves, others may leave with it.
        if (i > below.Children().size())
            continue;
        Node& child = *below.Children()[i - 1];
        Node* originalParent = child.OriginalParent();
        if (originalParent && originalParent != &copy && !originalParent->IsDescendantOf(copy))
            child.SetParent(*originalParent);
        else
            ReturnBorrowedNodes(child, copy);
    }
}
}

void ObjectsPool::AddTemplate(std::type_index type, Template source)
{
    if (!_kinds.emplace(type, Kind{source}).second)
        throw std::logic_error(GetNode().Name() + " has two templates " + source.Name);
    _order.push_back(type);
}

void ObjectsPool::OnCreate()
{
    FillInitial();
}

void ObjectsPool::FillInitial()
{
    if (!NeedFillInitial || std::exchange(_isFilled, true))
        return;
    for (const std::type_index type : _order)
    {
        Kind& kind = _kinds.at(type);
        for (int i = 0; i < kind.Source.InitialSize && !kind.Source.IsDisposable; ++i)
        {
            PoolableObject& object = MakeCopy(kind);
            object.GetNode().SetActive(false);
            object.GetNode().SetParent(HolderOf(kind));
            kind.Idle.push_back(object);
        }
    }
}

Node& ObjectsPool::HolderOf(Kind& kind)
{
    if (!kind.Holder)
    {
        kind.Holder = GetNode().AddNode(kind.Source.Name + " Pool");
        kind.Holder->SetActive(false);
    }
    return *kind.Holder;
}

PoolableObject& ObjectsPool::MakeCopy(const Kind& kind)
{
    PoolableObject& object = kind.Source.Create(GetNode());
    std::erase_if(_copies, [](const auto& copy) { return !copy; });
    _copies.push_back(object);
    Guarded(kind.Source.Name, [&] { object.OnInitialize(); });
    return object;
}

PoolableObject& ObjectsPool::Take(std::type_index type, std::string_view name)
{
    FillInitial();
    const auto found = _kinds.find(type);
    if (found == _kinds.end())
        throw std::out_of_range(GetNode().Name() + " has no template " + std::string(name));
    Kind& kind = found->second;
    // An idle copy may have been destroyed together with others.
    while (!kind.Idle.empty() && !kind.Idle.back())
        kind.Idle.pop_back();

    const bool isNew = kind.Idle.empty();
    PoolableObject& object = isNew ? MakeCopy(kind) : *kind.Idle.back();
    if (!isNew)
        kind.Idle.pop_back();
    ++object._generation;
    object._isInUse = true;
    object._use = CancelSource();
    Guarded(kind.Source.Name, [&] { object.OnSetup(); });
    object.GetNode().SetParent(GetNode());
    object.GetNode().SetActive(true);
    return object;
}

void ObjectsPool::Return(PoolableObject& object)
{
    if (!std::exchange(object._isInUse, false))
        return;
    Guarded(object.GetNode().Name(), [&] { object.OnReset(); });
    object._use.Cancel();
    Node& node = object.GetNode();
    Tweens::Kill(object);
    Tweens::Kill(node);
    ReturnBorrowedNodes(node, node);
    node.SetActive(false);
    const auto kind = _kinds.find(typeid(object));
    if (kind == _kinds.end() || kind->second.Source.IsDisposable)
    {
        Dbg::Log(
            Format("[ObjectsPool] {0} doesn't contain objects of type {1}. Destroy", GetNode().Name(), node.Name()));
        return _pendingDestroys.push_back({node, SecondsToDestroy});
    }
    node.SetParent(HolderOf(kind->second));
    kind->second.Idle.push_back(object);
}

void ObjectsPool::OnUpdate(float seconds)
{
    // Uses indices, because destroying one copy may return others.
    for (size_t i = 0; i < _pendingDestroys.size(); ++i)
    {
        _pendingDestroys[i].Seconds -= seconds;
        if (const Ref<Node> target = _pendingDestroys[i].Target; target && _pendingDestroys[i].Seconds <= 0)
            target->Destroy();
    }
    std::erase_if(_pendingDestroys, [](const PendingDestroy& pending) { return !pending.Target; });
}

std::vector<PoolableObject*> ObjectsPool::FindCopies(bool areInUse) const
{
    std::vector<PoolableObject*> result;
    for (const auto& copy : _copies)
        if (copy && copy->IsInUse() == areInUse)
            result.push_back(copy.Get());
    return result;
}
