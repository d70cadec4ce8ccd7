#pragma once

#include "base/enums/Enum.h"
#include "engine/tweens/AnimationStream.h"

#include <map>

ENUM(AnimationStreamType, EndGame, StartGame, QuestDialog)

// The big moments of the game, each with its own line of animations.
//
//     _animations.AddAnimation(AnimationStreamType::EndGame, board.PlayHide());
class AnimationsManager : public Object
{
public:
    // After everything that is queued in the stream; the stream starts it.
    void AddAnimation(AnimationStreamType type, const Tween& tween) { _streams[type].Add(tween); }
    // At once; what is queued next waits for its end.
    void AddParallelAnimation(AnimationStreamType type, const Tween& tween) { _streams[type].AddParallel(tween); }
    bool HasActiveAnimations(AnimationStreamType type) const
    {
        const auto stream = _streams.find(type);
        return stream != _streams.end() && stream->second.IsActive();
    }

private:
    std::map<AnimationStreamType, AnimationStream> _streams;
};
