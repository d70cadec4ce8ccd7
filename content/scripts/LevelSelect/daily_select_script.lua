-- The list begins with the easiest levels and is played from top to bottom, so each level comes again only after all
-- others. A new device continues where the old one was, because the count of completed levels comes with the save. A
-- level that was left unfinished is not in the count: then the last one played here is ahead of it.
local function choose(accept)
  local ids = {}
  for id, level in pairs(meta_data) do
    if accept(level) then ids[#ids + 1] = id end
  end
  table.sort(ids, function(a, b) return #a < #b or #a == #b and a < b end)
  local place = daily_passed_levels
  for i, id in ipairs(ids) do
    if id == daily_last_ids[#daily_last_ids] and (i - place) % #ids < #ids / 2 then place = i end
  end
  return ids[1] and ids[place % #ids + 1]
end

function getNextLevelId()
  local function daily(level) return level.nm == 0 end
  local function fits(level)
    return daily(level) and level.wc >= daily_min_count_fishes + 2 and level.wc <= daily_max_words_count
  end
  return choose(fits) or choose(daily) or choose(function() return true end)
end
