#pragma once

#include "base/container/Injection.h"
#include "base/container/Service.h"
#include "base/container/TypeId.h"
#include "base/objects/Object.h"

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

// Interfaces through which the container calls the objects that it created or was given.
class IInitializable
{
public:
    virtual ~IInitializable() = default;
    // Called once, when everything is bound and the eager objects exist.
    virtual void Initialize() = 0;
};

class ITickable
{
public:
    virtual ~ITickable() = default;
    virtual void Tick() = 0;
};

class ILateTickable
{
public:
    virtual ~ILateTickable() = default;
    // Called after the updates and tweens of the frame.
    virtual void LateTick() = 0;
};

class IDisposable
{
public:
    virtual ~IDisposable() = default;
    // Called while all objects of the container still exist, and only on those that it created itself.
    virtual void Dispose() = 0;
};

class MissingBinding : public std::runtime_error
{
    using std::runtime_error::runtime_error;
};

// Knows which services exist, creates them on the first request and owns them.
//
//     container.Bind<Combo>();                           // one for everybody, created on the first request
//     container.Bind<CalendarBadge, IBadge>().Eager();   // also found as IBadge; created when the container starts
//     container.BindInstance<SoundManager>(sounds);      // owned by somebody else
//     container.BindChild<NavBar, IBadge>("NavBar", install);  // lives in a container of its own
//     container.New<LevelInfo>(id);                      // a new object for the caller; given arguments come first
class Container : public Object
{
public:
    class Binding
    {
    public:
        Binding& Eager();

    private:
        friend class Container;
        struct Contract
        {
            TypeId Type;
            void* (*Cast)(void* object);
        };

        std::string_view Name;
        std::vector<Contract> Contracts;
        void* (*Create)(Container&) = nullptr;
        // Gives the object its services. It can already be found by then, so two services may need each other.
        void (*InjectServices)(Container&, void* object) = nullptr;
        void* Instance = nullptr;
        bool HasHooks = false;
        bool IsEager = false;
        bool IsBeingCreated = false;
        IInitializable* (*AsInitializable)(void*) = nullptr;
        ITickable* (*AsTickable)(void*) = nullptr;
        ILateTickable* (*AsLateTickable)(void*) = nullptr;
    };

    explicit Container(std::string name, Container* parent = nullptr);
    ~Container() override;

    // Binds a class to itself and to the named interfaces.
    template <class T, class... Interfaces>
    Binding& Bind()
    {
        static_assert(std::is_base_of_v<Object, T>, "a service is an Object");
        Binding& binding = AddBinding<T, Interfaces...>();
        binding.Create = [](Container& container) -> void*
        {
            T* object = container.Create<T>();
            container._owned.emplace_back(object);
            return object;
        };
        binding.InjectServices = [](Container& container, void* object)
        { Injection::InjectServices(container, *static_cast<T*>(object)); };
        return binding;
    }

    template <class T, class... Interfaces>
    Binding& BindInstance(T& instance)
    {
        Binding& binding = AddBinding<T, Interfaces...>();
        binding.Instance = &instance;
        return binding;
    }

    // Adds a child container. The classes named in Exports can be found from this one as well. The child starts
    // together with its parent, or before its own first tick when it is added later.
    template <class... Exports>
    Container& BindChild(std::string name, const std::function<void(Container&)>& install)
    {
        Container& child = AddChild(std::move(name));
        install(child);
        (Export<Exports>(child), ...);
        return child;
    }

    // A new object that the caller owns.
    template <class T, class... Given>
    std::unique_ptr<T> New(Given&&... given)
    {
        std::unique_ptr<T> object(Create<T>(std::forward<Given>(given)...));
        Injection::InjectServices(*this, *object);
        return object;
    }

    template <class T>
    T& Get()
    {
        return *static_cast<T*>(Get(TypeIdOf<T>()));
    }

    template <class T>
    T* TryGet()
    {
        return static_cast<T*>(TryGet(TypeIdOf<T>()));
    }

    void* Get(TypeId type);
    void* TryGet(TypeId type);

    template <class T>
    std::vector<T*> GetAll()
    {
        std::vector<T*> result;
        FindAll(TypeIdOf<T>(), [&](void* found) { result.push_back(static_cast<T*>(found)); });
        return result;
    }

    // Starts the children, creates the eager objects, then initialises all objects that want it.
    void Start();
    // Creates every object, so that a test finds missing bindings.
    void CreateAll();

    void Tick();
    void LateTick();
    // Calls Dispose on the objects that the container owns, then destroys them, the newest first.
    void Dispose();

    const std::string& Name() const { return _name; }

private:
    template <class T, class... Given>
    T* Create(Given&&... given)
    {
        constexpr size_t count = Injection::CountArguments<T, std::tuple<Given&&...>>();
        return Injection::Create<T>(*this, std::make_index_sequence<count>(), std::forward<Given>(given)...);
    }

    template <class T, class... Interfaces>
    Binding& AddBinding()
    {
        Binding& binding = *_bindings.emplace_back(std::make_unique<Binding>());
        binding.Name = TypeName<T>();
        AddContract<T, T>(binding);
        (AddContract<T, Interfaces>(binding), ...);
        binding.HasHooks = std::is_base_of_v<IInitializable, T> || std::is_base_of_v<ITickable, T> ||
                           std::is_base_of_v<ILateTickable, T>;
        binding.AsInitializable = &CastTo<T, IInitializable>;
        binding.AsTickable = &CastTo<T, ITickable>;
        binding.AsLateTickable = &CastTo<T, ILateTickable>;
        return binding;
    }

    template <class T, class Interface>
    void AddContract(Binding& binding)
    {
        binding.Contracts.push_back(
            {TypeIdOf<Interface>(),
             [](void* object) -> void* { return static_cast<Interface*>(static_cast<T*>(object)); }});
        _byContract[TypeIdOf<Interface>()].push_back(&binding);
    }

    template <class T, class Interface>
    static Interface* CastTo(void* object)
    {
        if constexpr (std::is_base_of_v<Interface, T>)
            return static_cast<T*>(object);
        else
            return nullptr;
    }

    template <class T>
    void Export(Container& child)
    {
        _exports[TypeIdOf<T>()].push_back(&child);
    }

    Container& AddChild(std::string name);
    void FindAll(TypeId type, const std::function<void(void*)>& add);
    // Searches only this container and what its children export, not the parents.
    void* FindOwn(TypeId type);
    void FindAllOwn(TypeId type, const std::function<void(void*)>& add);
    void* Resolve(Binding& binding, TypeId type);
    void* Instance(Binding& binding);
    std::string DependencyChainTo(std::string_view name) const;

    std::string _name;
    Container* _parent = nullptr;
    std::vector<std::unique_ptr<Binding>> _bindings;
    std::unordered_map<TypeId, std::vector<Binding*>> _byContract;
    std::unordered_map<TypeId, std::vector<Container*>> _exports;
    std::vector<std::unique_ptr<Container>> _children;
    std::vector<std::unique_ptr<Object>> _owned;
    std::vector<ITickable*> _tickables;
    std::vector<ILateTickable*> _lateTickables;
    bool _isStarted = false;
    // The classes that are being created right now in this and all related containers; error messages show this chain.
    std::shared_ptr<std::vector<std::string_view>> _creating;
};

template <class T>
T& Injection::Request<T&>::Find(Container& container)
{
    return container.Get<std::remove_const_t<T>>();
}

template <class T>
T* Injection::Request<T*>::Find(Container& container)
{
    return container.TryGet<std::remove_const_t<T>>();
}

template <class T>
std::vector<T*> Injection::Request<std::vector<T*>>::Find(Container& container)
{
    return container.GetAll<T>();
}
