#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Scene.h"
#include "engine/pools/PoolableObject.h"

#include <string>
#include <typeindex>
#include <unordered_map>
#include <vector>

// Makes copies with the Build function of their class, hands them out and takes them back. Idle copies are below
// inactive nodes. A copy that was just taken is active below the pool's own node, until it gets another parent.
class ObjectsPool : public Component
{
public:
    // If set, the initial copies are made when the pool is created, or earlier if somebody takes one before that.
    bool NeedFillInitial = false;

    void OnCreate() override;
    void OnUpdate(float seconds) override;

    // How many copies of the class wait to be taken.
    template <class T>
    int CountIdle() const
    {
        const auto kind = _kinds.find(typeid(T));
        return kind == _kinds.end() ? 0 : int(kind->second.Idle.size());
    }
    // All copies that have not been given back.
    std::vector<PoolableObject*> FindInUse() const { return FindCopies(true); }
    std::vector<PoolableObject*> FindIdle() const { return FindCopies(false); }

protected:
    struct Template
    {
        std::string Name;
        PoolableObject& (*Create)(Node& parent);
        int InitialSize = 1;
        // Each take gets a new copy, which is destroyed some time after it was given back.
        bool IsDisposable = false;
    };
    void AddTemplate(std::type_index type, Template source);
    // The copy is active, below the pool's node.
    PoolableObject& Take(std::type_index type, std::string_view name);
    void Return(PoolableObject& object);

private:
    struct Kind
    {
        Template Source;
        Ref<Node> Holder;
        std::vector<Ref<PoolableObject>> Idle;
    };
    struct PendingDestroy
    {
        Ref<Node> Target;
        float Seconds;
    };

    std::vector<PoolableObject*> FindCopies(bool areInUse) const;
    PoolableObject& MakeCopy(const Kind& kind);
    Node& HolderOf(Kind& kind);
    void FillInitial();

    std::unordered_map<std::type_index, Kind> _kinds;
    std::vector<std::type_index> _order;
    std::vector<Ref<PoolableObject>> _copies;
    std::vector<PendingDestroy> _pendingDestroys;
    bool _isFilled = false;
};

// The pool of everything that has this base class. A copy is found by its exact class.
//
//     pool.AddTemplate<CoinView>({.InitialSize = 25});
//     CoinView& coin = pool.GetFromPool<CoinView>(parent);
//     pool.ReturnToPool(coin);
template <class TObjectBehaviour>
class BaseObjectsPool : public ObjectsPool
{
public:
    struct Settings
    {
        int InitialSize = 1;
        bool IsDisposable = false;
    };

    // The class lays itself out in a function static T& Build(Node& parent).
    template <class T>
    void AddTemplate(Settings settings = {})
    {
        static_assert(std::is_base_of_v<TObjectBehaviour, T>);
        const auto create = [](Node& parent) -> PoolableObject& { return parent.GetScene().Create<T>(parent); };
        ObjectsPool::AddTemplate(
            typeid(T), {std::string(TypeName<T>()), create, settings.InitialSize, settings.IsDisposable});
    }

    template <class T>
    T& GetFromPool()
    {
        return static_cast<T&>(Take(typeid(T), TypeName<T>()));
    }

    // Keeps the local pose of the copy.
    template <class T>
    T& GetFromPool(Node& parent)
    {
        T& object = GetFromPool<T>();
        object.GetNode().SetParent(parent);
        object.GetNode().KeepNewParent();
        return object;
    }

    // The position is in world coordinates.
    template <class T>
    T& GetFromPool(Vec2 position, Node& parent)
    {
        T& object = GetFromPool<T>(parent);
        object.GetNode().SetWorldPosition(position);
        return object;
    }

    // Harmless for a copy that is idle already.
    virtual void ReturnToPool(TObjectBehaviour& object) { Return(object); }

    // Returns a callback that gives the copy back, for the end of an animation:
    // flight.OnKill(pool.MakeReturnCallback(coin)). It does nothing if the copy was returned before, even if it is in
    // use again.
    template <class T>
    Callback<> MakeReturnCallback(T& object)
    {
        const auto returnIfInUse = [used = PoolRef<T>(object)](BaseObjectsPool& pool)
        {
            if (used)
                pool.ReturnToPool(*used);
        };
        return {this, returnIfInUse};
    }
};
