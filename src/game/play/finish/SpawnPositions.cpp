#include "game/play/finish/SpawnPositions.h"

#include "base/random/Random.h"

std::vector<Vec2> PickSpawnPositions(const Node& source, int count, Random& random)
{
    constexpr float distance = 0.5f;
    std::vector<Vec2> positions;
    for (int i = 0; i < count; ++i)
    {
        const float x = random.Range(-distance, distance);
        const float y = random.Range(-distance, distance);
        positions.push_back(source.WorldCenter() + Vec2{x, y} * WorldUnit);
    }
    return positions;
}
