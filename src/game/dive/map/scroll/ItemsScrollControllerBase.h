#pragma once

#include "engine/nodes/Component.h"
#include "engine/nodes/Node.h"
#include "engine/pools/ObjectsPool.h"
#include "game/dive/map/scroll/ScrollContracts.h"

// Keeps the views of scrolled items. Unlike flying things they stay out for as long as their screen is built.
class ScrollViewsPool : public BaseObjectsPool<PoolableObject>
{
};

// Hears of the views that come to a layer and leave it. It is added to the node of the layer.
template <class TView>
class ScrollItemLifecycleInterceptor : public Component
{
public:
    void InterceptSpawning(TView& view)
    {
        VisibleItems.push_back(&view);
        OnSpawnIntercepted(view);
    }

    // The view is back in its pool.
    void InterceptRemoving(TView& view)
    {
        std::erase(VisibleItems, &view);
        OnRemoveIntercepted(view);
    }

protected:
    virtual void OnSpawnIntercepted(TView&) {}
    virtual void OnRemoveIntercepted(TView&) {}

    // The shown view that has this value in that member, or null.
    TView* FindVisible(int TView::*member, int value) const
    {
        const auto found = std::ranges::find(VisibleItems, value, member);
        return found == VisibleItems.end() ? nullptr : *found;
    }

    std::vector<TView*> VisibleItems;
};

// Hears that a layer shows other items now. It is added to the node of the layer.
class ScrollRebuildingInterceptor : public Component
{
public:
    virtual void InterceptRebuilding(VisibleItemsRange newRange, float position) = 0;
};

// One layer of a very tall content: only the items in and near the viewport have views, which lie below its node.
template <class TModel, class TView>
class ItemsScrollControllerBase : public Component, public IItemsScrollController
{
public:
    // Items have views up to so far above and below the viewport.
    explicit ItemsScrollControllerBase(float offsetFromScreenSides) : _offsetFromScreenSides(offsetFromScreenSides) {}

    void OnCreate() override
    {
        _lifecycleInterceptors = GetNode().template FindAllBelow<ScrollItemLifecycleInterceptor<TView>>();
        _rebuildingInterceptors = GetNode().template FindAllBelow<ScrollRebuildingInterceptor>();
    }

    void Initialize(float viewportHeight, Vec2 contentSize) override
    {
        _viewportHeight = viewportHeight;
        _source->Initialize(contentSize);
    }

    void SpawnStartItems(float position) override
    {
        if (_source->ItemsCount() == 0)
            return;
        const int start = _source->GetStartItemIndex(position);
        _range = VisibleItemsRange::OneItem(start);
        Spawn(start);
        UpdateItems(position);
    }

    void HandleScroll(float position) override
    {
        for (size_t i = _views.size(); i-- > 0;)
            if (CanRemoveItem(_views[i]->GetNode(), position))
                Remove(*_views[i]);
        UpdateItems(position);
    }

    void ClearItems() override
    {
        while (!_views.empty())
            Release(*_views.back());
        _range = _toldRange = {};
    }

protected:
    virtual bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const = 0;
    virtual bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const = 0;
    virtual bool CanRemoveItem(const Node& view, float position) const = 0;

    float BandTop(float position) const { return position + _offsetFromScreenSides; }
    float BandBottom(float position) const { return GetMaxScreenPosition(position) - _offsetFromScreenSides; }
    // The lower edge of the viewport.
    float GetMaxScreenPosition(float position) const { return position - _viewportHeight; }

private:
    void UpdateItems(float position)
    {
        const auto item = [this](int index) { return _source->GetModel(index).ItemTransform; };
        while (_range.MinVisibleItem > 0 && CanSpawnUpperItem(item(_range.MinVisibleItem - 1), position))
            Spawn(--_range.MinVisibleItem).GetNode().MoveToBack();
        while (_range.MaxVisibleItem + 1 < _source->ItemsCount() &&
               CanSpawnBottomItem(item(_range.MaxVisibleItem + 1), position))
            Spawn(++_range.MaxVisibleItem);

        if (!_views.empty() && std::exchange(_toldRange, _range) != _range)
            for (ScrollRebuildingInterceptor* interceptor : _rebuildingInterceptors)
                interceptor->InterceptRebuilding(_range, position);
    }

    TView& Spawn(int index)
    {
        for (TView* view : _views)
            if (view->ScrollIndex == index)
                return *view;
        TView& view = _factory->CreateView(_source->GetModel(index), GetNode());
        view.ScrollIndex = index;
        _views.push_back(&view);
        for (auto* interceptor : _lifecycleInterceptors)
            interceptor->InterceptSpawning(view);
        return view;
    }

    // Only at the ends, so that the shown items stay in one piece.
    void Remove(TView& view)
    {
        if (view.ScrollIndex == _range.MaxVisibleItem)
            _range.DecreaseMax();
        else if (view.ScrollIndex == _range.MinVisibleItem)
            _range.IncreaseMin();
        else
            return;
        Release(view);
    }

    void Release(TView& view)
    {
        std::erase(_views, &view);
        _pool->ReturnToPool(view);
        for (auto* interceptor : _lifecycleInterceptors)
            interceptor->InterceptRemoving(view);
    }

    Service<ScrollViewsPool> _pool;
    Service<IScrollViewFactory<TModel, TView>> _factory;
    Service<IScrollItemsSource<TModel>> _source;
    std::vector<ScrollItemLifecycleInterceptor<TView>*> _lifecycleInterceptors;
    std::vector<ScrollRebuildingInterceptor*> _rebuildingInterceptors;
    const float _offsetFromScreenSides;
    float _viewportHeight = 0;
    // Oldest first.
    std::vector<TView*> _views;
    VisibleItemsRange _range;
    VisibleItemsRange _toldRange;
};

// Its items are points. Each test looks at one side only, so that the layer catches up with a jump.
template <class TModel, class TView>
class ItemsNonSizedScrollControllerBase : public ItemsScrollControllerBase<TModel, TView>
{
public:
    using ItemsScrollControllerBase<TModel, TView>::ItemsScrollControllerBase;

protected:
    bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const override
    {
        return item.OffsetY() < this->BandTop(position);
    }

    bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const override
    {
        return item.OffsetY() > this->BandBottom(position);
    }

    bool CanRemoveItem(const Node& view, float position) const override
    {
        return view.Position().Y > this->BandTop(position) || view.Position().Y < this->BandBottom(position);
    }
};

// Its items hang down from their positions.
template <class TModel, class TView>
class ItemsSizedScrollControllerBase : public ItemsScrollControllerBase<TModel, TView>
{
public:
    using ItemsScrollControllerBase<TModel, TView>::ItemsScrollControllerBase;

protected:
    bool CanSpawnUpperItem(const ScrollItemTransform& item, float position) const override
    {
        return IsInBand(item.EndY(), position);
    }
    bool CanSpawnBottomItem(const ScrollItemTransform& item, float position) const override
    {
        return IsInBand(item.OffsetY(), position);
    }

    bool CanRemoveItem(const Node& view, float position) const override
    {
        return view.Position().Y - view.Size().Y > this->BandTop(position) ||
               view.Position().Y < this->BandBottom(position);
    }

private:
    bool IsInBand(float y, float position) const
    {
        return this->BandBottom(position) < y && y < this->BandTop(position);
    }
};
