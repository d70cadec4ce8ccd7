-- Each level comes again only after all others. The list begins with the shortest words, and so does who is new to
-- daily levels: the way through it takes every fifth level, then those in between. It begins at one of the first five,
-- so that a player with two devices seldom meets the same levels on both.
local step = 5

local function choose(accept)
  local ids = {}
  for id, level in pairs(meta_data) do
    if accept(level) then ids[#ids + 1] = id end
  end
  table.sort(ids, function(a, b) return #a < #b or #a == #b and a < b end)
  local place = math.random(step) - step
  for i, id in ipairs(ids) do
    if id == daily_last_ids[#daily_last_ids] then place = i end
  end
  return ids[place + step] or ids[place % step + 1] or ids[1]
end

function getNextLevelId()
  local function daily(level) return level.nm == 0 end
  local function fits(level)
    return daily(level) and level.wc >= daily_min_count_fishes + 2 and level.wc <= daily_max_words_count
  end
  return choose(fits) or choose(daily) or choose(function() return true end)
end
