#pragma once

#include "engine/drawing/pictures/Image.h"

#include <map>
#include <variant>

// The name of a picture, or a colour.
using OptionValue = std::variant<std::string, Color>;
// By key: "sh" is the shape, "sh_ma" its mask and "sh_co" its colour, "fl_co" the colour of the pattern in it, and "co"
// that of any other picture.
using OptionLooks = std::map<std::string, OptionValue>;

// Lets the owner of a list restyle its options. A view takes the keys that it knows.
class IOptionsSelectElementView
{
public:
    virtual ~IOptionsSelectElementView() = default;
    virtual void UpdateView(const OptionLooks& looks) = 0;
};

// One option of a list.
class IOptionsSelectElementComponent
{
public:
    virtual ~IOptionsSelectElementComponent() = default;
    // Null if the option cannot be restyled.
    virtual IOptionsSelectElementView* View() const = 0;
    virtual void Setup(const OptionValue& item) = 0;
    virtual void Reset() {}
};

// Shows an item of this type with an image.
template <class T>
class SelectElementComponent : public Component, public IOptionsSelectElementComponent
{
public:
    explicit SelectElementComponent(Image& image) : _image(image) {}

    IOptionsSelectElementView* View() const override { return Find<IOptionsSelectElementView>(); }
    void Setup(const OptionValue& item) override { Show(*_image, std::get<T>(item)); }

private:
    virtual void Show(Image& image, const T& item) const = 0;

    Ref<Image> _image;
};

class SpriteSelectElementComponent : public SelectElementComponent<std::string>
{
    using SelectElementComponent::SelectElementComponent;
    void Show(Image& image, const std::string& sprite) const override { image.SetPicture(sprite); }
};

class AspectRatioSelectElementComponent : public SelectElementComponent<std::string>
{
    using SelectElementComponent::SelectElementComponent;
    void Show(Image& image, const std::string& sprite) const override
    {
        image.SetKeepsProportions(true);
        image.SetPicture(sprite);
    }
};

class ColorSelectElementComponent : public SelectElementComponent<Color>
{
    using SelectElementComponent::SelectElementComponent;
    void Show(Image& image, const Color& color) const override { image.SetColor(color); }
};

// A picture that takes the colour with the key "co".
class ColorOptionsSelectElementView : public Component, public IOptionsSelectElementView
{
public:
    explicit ColorOptionsSelectElementView(Image& image) : _image(image) {}

    void UpdateView(const OptionLooks& looks) override
    {
        if (looks.contains("co"))
            _image->SetColor(std::get<Color>(looks.at("co")));
    }

private:
    Ref<Image> _image;
};

// A pattern within the chosen shape.
class FillOptionSelectElementView : public Component, public IOptionsSelectElementView
{
public:
    FillOptionSelectElementView(Image& shape, Image& fill) : _shape(shape), _fill(fill) {}

    void UpdateView(const OptionLooks& looks) override
    {
        for (const auto& [key, value] : looks)
            if (key == "sh")
                _shape->SetPicture(std::get<std::string>(value));
            else if (key == "sh_co")
                _shape->SetColor(std::get<Color>(value));
            else if (key == "sh_ma")
                _fill->SetMask(std::get<std::string>(value));
            else if (key == "fl_co")
                _fill->SetColor(std::get<Color>(value));
    }

private:
    Ref<Image> _shape;
    Ref<Image> _fill;
};
