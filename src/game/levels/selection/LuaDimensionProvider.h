#pragma once

#include "game/levels/selection/ILevelResolveContext.h"

// A value that scripts can read under its name. Features bind theirs.
class ILuaDimension
{
public:
    virtual ~ILuaDimension() = default;
    virtual std::string GetName() const = 0;
    virtual Json Get() const = 0;
};

// Provides a list of such values to scripts, as they were at the last update. Throws if two of them have the same name.
template <class Dimension>
class LuaDimensionProvider : public Object, public ILevelResolveContext
{
public:
    explicit LuaDimensionProvider(std::vector<Dimension*> dimensions) : _dimensions(std::move(dimensions))
    {
        UpdateDimensions();
    }

    void UpdateDimensions()
    {
        Dimensions values;
        for (const Dimension* dimension : _dimensions)
            values.Add(dimension->GetName(), dimension->Get());
        _values = std::move(values);
    }

    Dimensions GetDimensionsMap() override { return _values; }

private:
    const std::vector<Dimension*> _dimensions;
    Dimensions _values;
};
