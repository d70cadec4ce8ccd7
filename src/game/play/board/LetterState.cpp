#include "game/play/board/LetterState.h"

#include "base/errors/Errors.h"

LetterState StateOf(SelectWordResult result)
{
    switch (result)
    {
    case SelectWordResult::None:
        return LetterState::Letter;
    case SelectWordResult::Found:
        return LetterState::Found;
    case SelectWordResult::NotFound:
        return LetterState::Wrong;
    case SelectWordResult::AlreadyFound:
        return LetterState::Repeat;
    case SelectWordResult::ExtraWord:
        return LetterState::Extra;
    }
    throw RangeError("a result without a look");
}

std::string SlotPicture(LetterState state, bool isDive)
{
    switch (state)
    {
    case LetterState::Empty:
        return isDive ? "panels/slot-empty-deep" : "panels/slot-empty";
    case LetterState::Letter:
        return "panels/slot-letter";
    case LetterState::Found:
        return "panels/slot-found";
    case LetterState::Hinted:
        return "panels/slot-hinted";
    case LetterState::Repeat:
        return "panels/slot-repeat";
    case LetterState::Wrong:
        return "panels/slot-wrong";
    case LetterState::Extra:
        return "panels/slot-extra";
    }
    throw RangeError("a letter without a picture");
}
