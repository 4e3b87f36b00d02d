#pragma once

#include <utility>
#include <vector>

// Values under numbers. Of equal keys the last one added counts, and a key that nobody added gives the first
// value. An empty array gives an empty value.
template <class V>
class TAssociationArray
{
public:
    void Add(V value, long key) { pairs_.emplace_back(std::move(value), key); }

    const V& operator[](long key) const
    {
        static const V nothing{};
        for (auto pair = pairs_.rbegin(); pair != pairs_.rend(); ++pair)
            if (pair->second == key)
                return pair->first;
        return pairs_.empty() ? nothing : pairs_.front().first;
    }

private:
    std::vector<std::pair<V, long>> pairs_;
};
