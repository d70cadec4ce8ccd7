#pragma once

#include "base/enums/Enum.h"
#include "engine/tweens/AnimationStream.h"

#include <map>

ENUM(AnimationStreamType, EndGame, StartGame, QuestDialog)

// The animations for the big moments of the game. Each of these moments has its own stream.
//
//     _animations.AddAnimation(AnimationStreamType::EndGame, board.PlayHide());
class AnimationsManager : public Object
{
public:
    // Queues a tween. The stream starts it after everything that was queued before.
    void AddAnimation(AnimationStreamType type, const Tween& tween) { _streams[type].Add(tween); }
    // Starts a tween at once. Queued tweens that have not started yet wait until it has ended.
    void AddParallelAnimation(AnimationStreamType type, const Tween& tween) { _streams[type].AddParallel(tween); }
    bool HasActiveAnimations(AnimationStreamType type) const
    {
        const auto stream = _streams.find(type);
        return stream != _streams.end() && stream->second.IsActive();
    }

private:
    std::map<AnimationStreamType, AnimationStream> _streams;
};
