-- The list begins with the shortest words, and who is new to daily levels begins there.
local function choose(accept)
  local ids = {}
  for id, level in pairs(meta_data) do
    if accept(id, level) then ids[#ids + 1] = id end
  end
  table.sort(ids, function(a, b) return #a < #b or #a == #b and a < b end)
  local known = 10 * (#daily_last_ids + 1)
  return ids[1] and ids[math.random(math.min(#ids, known))]
end

function getNextLevelId()
  local recent = {}
  for _, id in ipairs(daily_last_ids) do recent[id] = true end
  local function daily(_, level) return level.nm == 0 end
  local function fits(id, level)
    return daily(id, level) and level.wc >= daily_min_count_fishes + 2 and level.wc <= daily_max_words_count
  end
  return choose(function(id, level) return fits(id, level) and not recent[id] end)
    or choose(fits) or choose(daily) or choose(function() return true end)
end
