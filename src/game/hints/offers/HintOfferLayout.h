#pragma once

#include "kit/dialogs/AddDialog.h"

class Image;
class Label;

// The dialogs that offer something for a video look alike: the gift in a light, its amount, a sentence, one button.
namespace HintOfferLayout
{
constexpr float Height = 1056;

struct Parts
{
    Image& Picture;
    Label& Amount;
    Label& Text;
};

Parts AddGift(Node& panel, std::string picture, Phrase amount, Phrase text);
Place ButtonPlace();
}
