#include "engine/drawing/pictures/Image.h"

#include "engine/drawing/Canvas.h"

void Image::Construct()
{
    FindPicture();
}

void Image::SetPicture(std::string name)
{
    if (name == _name)
        return;
    _name = std::move(name);
    FindPicture();
    GetNode().MarkChanged();
}

void Image::SetMask(std::string name)
{
    Set(_mask, std::move(name));
    FindPicture();
}

void Image::SetNativeSize()
{
    _wantsNativeSize = true;
    FindPicture();
}

void Image::FindPicture()
{
    _picture = nullptr;
    if (_pictures && !_name.empty())
        _picture = _mask.empty() ? &_pictures->Get(_name) : &_pictures->GetMasked(_name, _mask);
    if (!_picture || !_wantsNativeSize)
        return;
    GetNode().SetSize(_picture->Size);
    _wantsNativeSize = false;
}

void Image::Draw(Canvas& canvas)
{
    if (!_picture || _fill <= 0)
        return;
    const Canvas::PenScope scope(canvas, {}, 1, _isGrey);
    Rect area = GetNode().Area();
    if (_keepsProportions)
    {
        const Vec2 size = _picture->Size;
        const float scale = std::min(area.Width / size.X, area.Height / size.Y);
        const Vec2 middle = area.Center();
        area = {middle.X - size.X * scale / 2, middle.Y - size.Y * scale / 2, size.X * scale, size.Y * scale};
    }
    if (_picture->IsPanel())
    {
        area.Width *= _fill;
        canvas.DrawPanel(*_picture, area, GetColor(), _cornerScale);
    }
    else if (_isRepeated)
        canvas.DrawCopies(*_picture, area, GetColor());
    else
    {
        if (_fill < 1)
            canvas.Clip({area.X, area.Y, area.Width * _fill, area.Height});
        canvas.DrawPicture(*_picture, area, GetColor());
    }
}
