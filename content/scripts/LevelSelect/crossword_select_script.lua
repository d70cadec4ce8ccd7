local byNumber, last

local function index()
  byNumber, last = {}, 0
  for id, level in pairs(meta_data) do
    local number = level.nm
    if number > 0 then
      if not byNumber[number] or id < byNumber[number] then byNumber[number] = id end
      if number > last then last = number end
    end
  end
end

function getNextLevelId()
  if not byNumber then index() end
  local number = total_level_id + 1
  if last > 0 and number > last then
    local first = infinity_min_id < last and infinity_min_id + 1 or 1
    number = first + (number - last - 1) % (last - first + 1)
  end
  return byNumber[number]
end
